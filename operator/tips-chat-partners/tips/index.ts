/*
 * Gathers the functions that register the routes of the tips service into one list, and passes on
 * its demo data and page section.
 */
import { tipsCodes } from './codes';
import { tipsCompanies } from './companies';
import { tipsDocuments } from './documents';
import { tipsPages } from './pages';
import { tipsPayments } from './paying';
import { tipsSharing } from './sharing';
import { tipsStarterKit } from './starterKit';

export { tipsDemo } from './demo';
export { tipsSection } from './pages';

export const tipsRoutes = [
  tipsCompanies,
  tipsCodes,
  tipsSharing,
  tipsStarterKit,
  tipsDocuments,
  tipsPages,
  tipsPayments,
];
