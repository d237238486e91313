/*
 * Gathers the route groups, demos and titled documents of the home area into one `Area` value.
 * Nothing is registered here: entries such as `notifications`, `operations` and `statement` are
 * passed uncalled, and add their handlers once given an operator.
 */
import type { Area } from '../shared/area';
import { budget, budgetDemo } from './budget';
import { campaigns } from './campaigns';
import { categories, splitDemo, userCategories, userCategoryDemo } from './categories';
import { configs } from './configs';
import { confirmationPdf } from './confirmationPdf';
import { helpChat } from './helpChat';
import { notifications } from './notifications';
import { operations } from './operations';
import { statement } from './statement';

export const area: Area = {
  routes: [
    configs,
    operations,
    categories,
    userCategories,
    statement,
    budget,
    confirmationPdf,
    helpChat,
    notifications,
    campaigns,
  ],
  demos: [splitDemo, userCategoryDemo, budgetDemo],
  documents: {
    'new-version': { pl: 'Nowa wersja aplikacji', en: 'New version of the app' },
  },
};
