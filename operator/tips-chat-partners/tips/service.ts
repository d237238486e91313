import { type Operator, Reply, WRONG_BODY } from '../../shared/http';
import { SERVICE } from './records';

/** Names the field that is wrong, as the service does. */
export const wrongInput = (field: string, message: string) =>
  new Reply(422, { error: { [field]: [message] } });

/** The routes of the tips service, which has its own form of refusing. */
export const tipsService = ({ service }: Operator) =>
  service(SERVICE, {
    refuse: ({ status, code, data }) => {
      if (code !== WRONG_BODY) return new Reply(status, { code, error: 'Refused' });
      const { field, message } = data as { field: string; message: string };
      return wrongInput(field, message);
    },
  });
