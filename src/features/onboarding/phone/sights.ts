import type { Sights } from '#/test/sights';

export const sights: Sights = {
  login: { user: 'nobody', route: 'NonMemberPhone' },
  registration: { user: 'nobody', route: 'NonMemberPhone', steps: [{ press: /Register/, role: 'link' }] },
};
