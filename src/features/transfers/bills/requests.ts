import { APINames, DataSource } from '#/app/services/dataSource';
import { byNumber } from '#/app/services/paging';

/** The services that keep a list with a bin. All take the same requests. */
export type Shelf = (typeof APINames)['DOCUMENTS' | 'EMAILS' | 'EMAILS_RESPONSES'];

/** "trash" puts into the bin; "delete" is for good. */
export type Move = 'trash' | 'restore' | 'delete';

const pages = (shelf: Shelf, path: string, limit: number, body?: object) => ({
  client: DataSource.use(shelf),
  path,
  body: { ...body, limit },
  paging: byNumber('body', { size: limit, omitsFirst: true }),
  rowKey: ({ id }: { id: number }) => id,
});

/** Mail comes from others, and brings bills along. */
export const shelfPages = (shelf: Shelf, search: string) => ({
  ...pages(shelf, '/index', 20, { search }),
  changedBy: 'others' as const,
});

export const binnedDocumentPages = () => pages(APINames.DOCUMENTS, '/recycle-bin', 16);

/** The bins of mail come whole. */
export const binnedMail = (shelf: Shelf) => ({
  client: DataSource.use(shelf),
  path: '/recycle-bin',
  paging: { ask: () => ({ path: '/recycle-bin' }), next: () => undefined },
  rowKey: ({ id }: { id: number }) => id,
});

/** Tells whether it is done. The user is told when it isn't. */
export async function move(shelf: Shelf | typeof APINames.ATTACHMENTS, where: Move, ids: number[]) {
  const options = { body: { ids }, fromPress: true, statusOnly: true };
  return (await DataSource.use(shelf).post(`/${where}`, options))?.status === 200;
}

/** Where the user has their bills sent. */
export async function loadBillsAddress(): Promise<string | undefined> {
  const answer = await DataSource.use(APINames.EMAILS).read<{ data?: { user_email?: string } }>('/index', {
    body: { limit: 0 },
  });
  return answer?.status === 200 ? answer.data?.data?.user_email : undefined;
}
