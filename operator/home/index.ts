import type { Area } from '../shared/area';
import { campaigns } from './campaigns';
import { categories, splitDemo, userCategories, userCategoryDemo } from './categories';
import { configs } from './configs';
import { confirmationPdf } from './confirmationPdf';
import { helpChat } from './helpChat';
import { notifications } from './notifications';
import { operations } from './operations';

export const area: Area = {
  routes: [
    configs,
    operations,
    categories,
    userCategories,
    confirmationPdf,
    helpChat,
    notifications,
    campaigns,
  ],
  demos: [splitDemo, userCategoryDemo],
  documents: {
    'new-version': { pl: 'Nowa wersja aplikacji', en: 'New version of the app' },
  },
};
