/*
 * Lists states of the legal assistance screen: the offer, the wait after a press, the protection
 * another user has, and the campaign its tutorial leads to.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  offer: { route: 'HomeLegalAssistance', shows: 'Everyday lawyer' },
  waiting: { route: 'HomeLegalAssistance', steps: [{ press: 'I want to join' }], shows: 'Verification' },
  protected: { user: 'piotr', route: 'HomeLegalAssistance', shows: 'You have legal protection' },
  'its slide': {
    route: 'HomeLegalAssistance',
    steps: [{ press: 'Tutorial' }],
    leadsTo: 'LegalAssistanceCampaign',
  },
};
