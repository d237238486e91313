import { APINames, DataSource } from '#/app/services/dataSource';
import { usePagedList } from '#/app/services/pagedList';
import { screenProps } from '#/app/services/screenProps';

/** A message of the operator to the user. */
export interface SendContent {
  id: number;
  notificationUuid: string;
  title?: string | null;
  content?: string | null;
  created_at?: string | null;
  /** Empty while it is unread. */
  read_at?: string | null;
  /** The operation that it tells of. */
  user_operation?: { uuid: string; type?: string; translations?: { operationType?: string } } | null;
  /** The assistant's reply that it announces. */
  send_content_data?: { data?: { chatAI?: { chat_id: number | string } | null } | null } | null;
}

const centre = () => DataSource.use(APINames.CM);

export const messageKey = ({ id }: SendContent) => id;

export const useMessages = () =>
  usePagedList<SendContent>({ client: centre(), path: '/wallet/send-contents/index', rowKey: messageKey });

/** Tells whether it was done. The counter of unread messages follows. */
async function send(path: string): Promise<boolean> {
  const answer = await centre().post(`/wallet/send-contents/${path}`, { fromPress: true, statusOnly: true });
  if (answer) screenProps().checkUnreadNotifications();
  return answer?.status === 200;
}

export const setStatus = ({ id }: SendContent, status: 'show' | 'unread' | 'delete') =>
  send(`${encodeURIComponent(id)}/${status}`);

export const readAll = () => send('read-all');
