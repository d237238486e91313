/*
 * Opens the new document form with a file as its source.
 */
import { NewDocument, type Purpose } from './NewDocument';

export default function AddNewFileScreen(purpose: Omit<Purpose, 'transfer'>) {
  return <NewDocument {...purpose} source="file" />;
}
