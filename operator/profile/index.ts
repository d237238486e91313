/*
 * Gathers the profile's routes, demo data, staff sections and document titles into one area,
 * without logic of its own. A module's exports take effect through these lists: routes register
 * handlers on an operator, demos fill its state, and sections draw parts of the staff's page.
 */
import type { Area } from '../shared/area';
import { accountButtons, accountSection } from './accountSection';
import { errorLog } from './errorLog';
import { identity } from './identity';
import { legalAssistance, legalAssistanceDemo, legalAssistanceSection } from './legalAssistance';
import { limitDemo, limits } from './limits';
import { planDemo, plans } from './plans';
import { filledQuestionnaires, questionnaire } from './questionnaire';
import { security } from './security';
import { user } from './user';

export const area: Area = {
  routes: [user, questionnaire, identity, errorLog, accountButtons, security, plans, limits, legalAssistance],
  demos: [filledQuestionnaires, planDemo, limitDemo, legalAssistanceDemo],
  sections: [accountSection, legalAssistanceSection],
  documents: {
    'global-terms': { pl: 'Regulamin dla innych krajów', en: 'Terms for other countries' },
    'identity-verification': { pl: 'Weryfikacja tożsamości', en: 'Identity verification' },
  },
};
