/*
 * Describes states of the document screens as data: a route to open, the presses to make there in
 * order and, where given, the route they lead to and a text to be seen. The inbox and its two rows
 * are named once, because several entries start from them.
 */
import type { Sights } from '#/test/sights';

const inbox = { route: 'EmailsInbox' } as const;
/**
 * A pattern for the beginning of the label, whereas the photo is named in full.
 */
const bill = { press: /^Prąd/ };
const photo = { press: 'Hydraulik.png' };

/**
 * The empty bin needs a user of its own, as the entry before it expects a document there.
 */
export const sights: Sights = {
  'all picked': { route: 'DocumentsSaved', steps: [{ press: 'Select all' }, { ...photo, role: 'checkbox' }] },
  'a bill': { ...inbox, steps: [bill], leadsTo: 'DocumentView', shows: '184.37 PLN' },
  'its file': {
    ...inbox,
    steps: [bill, { press: 'Preview', role: 'tab' }],
    leadsTo: 'DocumentView',
    shows: /^Faktura /,
  },
  'a photo': { ...inbox, steps: [photo], leadsTo: 'DocumentView', shows: /were not read/ },
  'its picture': { ...inbox, steps: [photo, { press: 'Preview', role: 'tab' }], leadsTo: 'DocumentView' },
  'paying a bill': { ...inbox, steps: [bill, { press: 'Pay' }], leadsTo: 'DocumentPay' },
  bin: { route: 'TrashDocumentsAll', steps: [{ press: 'Select all' }], shows: 'Pralnia.png' },
  'empty bin': { user: 'piotr', route: 'TrashDocumentsAll', shows: 'The bin is empty' },
  'new picture': { route: 'AddNewPhoto', params: { camera: false } },
  'new file': { route: 'AddNewFile' },
  attachments: {
    route: 'MemberHome',
    steps: [{ press: /^Pamiątki/ }],
    leadsTo: 'Home_PreviewOperation',
    shows: 'Paragon.png',
  },
};
