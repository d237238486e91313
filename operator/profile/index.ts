import type { Area } from '../shared/area';
import { accountButtons, accountSection } from './accountSection';
import { identity } from './identity';
import { filledQuestionnaires } from './questionnaire';
import { user } from './user';

export const area: Area = {
  routes: [user, identity, accountButtons],
  demos: [filledQuestionnaires],
  sections: [accountSection],
  documents: {
    'identity-verification': { pl: 'Weryfikacja tożsamości', en: 'Identity verification' },
  },
};
