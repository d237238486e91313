import { APINames, DataSource } from '#/app/services/dataSource';
import { openAddress } from '#/app/services/openAddress';
import { session } from '#/app/services/session';

/** Shows the PDF that confirms an operation, outside of the app. */
export function openConfirmationDocument(operationUuid: string): void {
  const ids = [session.getUuid(), operationUuid].map(encodeURIComponent).join('/');
  void openAddress(`${DataSource.use(APINames.WALLET).url}/wallet/pdf/confirmation-payment/${ids}`);
}
