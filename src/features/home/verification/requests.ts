import { APINames, DataSource, type Handlers } from '#/app/services/dataSource';

export interface Refusal {
  code: number;
  data?: { block_on_hours?: number } | null;
}

/** What the operator has to say to the user on the home screen. */
export interface Notice {
  title: string;
  content: string;
}

export const beginVerification = (handlers: Handlers<Refusal>) =>
  DataSource.use(APINames.DOTPAY).post(
    '/idenfy/begin-verification',
    { fromPress: true, statusOnly: true },
    handlers,
  );

/** Null when there is none. A failure tells nothing. */
export const askNotice = (onAnswer: (notice: Notice | null) => void) =>
  DataSource.use(APINames.LARAVEL_WALLET).read<{ data?: Notice | null }>(
    '/wallet/users/personal-notification',
    { body: { type: 'home' } },
    { onStatus200: ({ data }) => onAnswer(data.data ?? null), onStatus400: () => onAnswer(null) },
  );
