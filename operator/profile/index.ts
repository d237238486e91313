import type { Area } from '../shared/area';
import { accountButtons, accountSection } from './accountSection';
import { errorLog } from './errorLog';
import { identity } from './identity';
import { filledQuestionnaires, questionnaire } from './questionnaire';
import { user } from './user';

export const area: Area = {
  routes: [user, questionnaire, identity, errorLog, accountButtons],
  demos: [filledQuestionnaires],
  sections: [accountSection],
  documents: {
    'identity-verification': { pl: 'Weryfikacja tożsamości', en: 'Identity verification' },
  },
};
