/*
 * Shows the report it is given, without fetching anything itself.
 */
import type { SavedFile } from '#/app/services/files';
import { SharedPdf } from './SharedPdf';

export default function StatisticsScreen({ data }: { data: SavedFile }) {
  return <SharedPdf file={data} />;
}
