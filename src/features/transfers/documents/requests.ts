import { type Form, outcomeOf } from '#/app/services/changes';
import { APINames, DataSource, type Handlers } from '#/app/services/dataSource';
import { fetchFile } from '#/app/services/files';
import type { PickedFile } from '#/app/services/pickFiles';
import { listIn } from '#/app/services/rows';
import type { BillData } from '../account/AccountTransferForm';

/** A saved document, or an attachment of an operation. */
export interface DocumentRecord {
  id: number;
  name: string;
  /** The file's whole address. */
  path: string;
  type?: string | null;
  file_extension?: string | null;
  date: string | null;
  created_at: string;
}

export interface DocumentDetails extends DocumentRecord, BillData {
  /** Of an attachment. */
  user_operation_id?: number | null;
  /** It lies in the bin. */
  deleted_at?: string | null;
  paid_at?: string | null;
  due_date?: string | null;
}

const documents = () => DataSource.use(APINames.DOCUMENTS);
const attachments = () => DataSource.use(APINames.ATTACHMENTS);

/** False when the service shows no such document; nothing when it has failed. */
export async function loadDocument(id: number): Promise<DocumentDetails | false | undefined> {
  const answer = await documents().read<{ data?: DocumentDetails }>(`/show/${id}`, {
    body: { document_id: id },
  });
  if (answer?.status === 400) return false;
  return answer?.status === 200 ? answer.data?.data : undefined;
}

/** Tries twice. */
export async function downloadDocument(path: string, name: string, type: string) {
  const download = () => fetchFile(path, { name, type, method: 'POST', isBase64: true });
  return (await download()) ?? download();
}

export async function loadAttachments(operationId: number | string): Promise<DocumentRecord[] | undefined> {
  const answer = await attachments().read<{ data?: DocumentRecord[] }>('/index', {
    body: { user_operation_id: operationId },
  });
  return outcomeOf(answer).kind === 'done' ? listIn(answer?.data?.data ?? []) : undefined;
}

/** Keeps a file as a document or, with an operation, as its attachment. */
export function storeFile(
  form: Form,
  file: PickedFile,
  operationId: number | string | undefined,
  onProgress: Handlers['onProgress'],
) {
  const client = operationId === undefined ? documents() : attachments();
  return client.save<{ data: DocumentDetails }>(form, '/store', {
    name: file.name,
    body: { user_operation_id: operationId, file },
    onProgress,
  });
}
