/*
 * Pins the rules of the moneyboxes: which buttons, names, limits, shares and headings follow from
 * a moneybox, when its form is complete and what the form sends. The plain rules are fed small
 * literals. The form tests chain the steps: a saved moneybox becomes a correction, then a draft,
 * takes in new documents and ends as a request body. The time is passed in as a number, so
 * readiness doesn't hang on the day of the run.
 */
import { t } from '#/i18n';
import { bodyOf, correctionOf, type Draft, draftOf, withDocuments } from './form/draft';
import { isComplete, questionsOf } from './form/questions';
import { groupHeadings } from './hub/groups';
import type { Moneybox } from './requests';
import { actionsOf, isPayable, isWithdrawable, organizerName, withdrawalState } from './rules';

/**
 * Holds two fields behind a cast, enough for rules that read the type and the status alone; a rule
 * that read more would find undefined.
 */
const kind = (type: string, status: string) => ({ type, status }) as Moneybox;

test.each([
  ['public', 'verification', true, 'edit', 'finish'],
  ['public', 'user_edit', true, 'edit', 'finish'],
  ['public', 'active', true, 'finish', 'share'],
  ['public', 'rejected', true, undefined, 'renew'],
  ['public', 'active', false, undefined, 'donate'],
  ['public', 'verification', false, undefined, undefined],
  ['private', 'verification', true, undefined, 'renew'],
  ['private', 'active', false, 'reject', 'donate'],
  ['private', 'inactive', false, undefined, undefined],
  ['other', 'active', true, undefined, undefined],
])('the buttons of a %s moneybox in "%s", organizer: %s', (type, status, isOrganizer, other, main) => {
  // toEqual treats a key set to undefined like a missing one, so the {} and { main } that
  // actionsOf returns match the rows with undefined in them.
  expect(actionsOf(kind(type, status), isOrganizer)).toEqual({ other, main });
});

test('an organizer who is no person has no name', () => {
  const organizers = [
    null,
    {},
    { private_user: null },
    { private_user: { first_name: 'Jan', last_name: 'Lis' } },
  ];
  expect(organizers.map((organizer) => organizerName({ organizer }))).toEqual(['', '', '', 'Jan Lis']);
});

test('the bounds of a payment and of a withdrawal belong to them', () => {
  expect(['', '0', '0.00', '0.01', '8000.00', '8000.01'].filter(isPayable)).toEqual(['0.01', '8000.00']);
  // The money left is counted in hundredths: 50_10 is 50.10, so "50.1" just fits and "50.11" is
  // one too many, while "0.99" falls short of the least, 1.00.
  expect(['', '0.99', '1', '50.1', '50.11'].filter((text) => isWithdrawable(text, 50_10))).toEqual([
    '1',
    '50.1',
  ]);
});

// In the second row 150.30 less 50.10 gives 100.20 withdrawn, and 5010 / 15030 is a third. In the
// last row left equals collected, which is tested first, so an empty moneybox is "none" and not
// "all".
test.each([
  ['150.00', '150.00', { stage: 'none', share: 1 }],
  ['150.30', '50.10', { stage: 'part', withdrawn: '100.20', share: 1 / 3 }],
  ['150.00', '0.00', { stage: 'all', share: 0 }],
  ['0.00', '0.00', { stage: 'none', share: 1 }],
])('of %s there is %s left', (current_amount, amount_to_withdrawal, state) => {
  expect(withdrawalState({ current_amount, amount_to_withdrawal })).toMatchObject(state);
});

test('each run of one type and status opens with a heading', () => {
  const rows = [
    kind('private', 'active'),
    kind('public', 'active'),
    kind('public', 'active'),
    kind('public', 'verification'),
    kind('shared', 'verification'),
  ];
  // Rows are looked up as objects, not by content: the two equal public rows get different
  // answers, a heading for the first and undefined for the second.
  const headings = groupHeadings(rows);
  expect(rows.map((row) => headings.get(row))).toEqual([
    'fundraising__private',
    'fundraising__public',
    undefined,
    'loan_by_link__loan_status__in_processing',
    'shared',
  ]);
});

describe('the form', () => {
  // Months count from 0, so this is 9 March 2026, half an hour before midnight in local time. The
  // next day is accepted though it is so near; the same day is refused.
  const now = new Date(2026, 2, 9, 23, 30).getTime();
  const file = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/png', size: 1 });
  const least = { ...draftOf({ label: 'Pizza' }), lastDay: '2026-03-10' };
  const open = {
    type: 'public',
    description: 'a'.repeat(150),
    target: '30000',
    photo: file('a.png'),
  } as const;

  // Each row lays its changes over a draft that passes by itself. The description of 149 letters
  // and two blanks is 151 characters long, yet fails where 150 letters pass.
  test.each<[string, Partial<Draft>, boolean]>([
    ['a name and a day', {}, true],
    ['blanks for a name', { title: '  ' }, false],
    ['today', { lastDay: '2026-03-09' }, false],
    ['a private target above 8000', { target: '8000.01' }, false],
    ['a suggested payment of 0', { suggested: '0' }, false],
    ['all of a public one', open, true],
    ['a public one without a photo', { ...open, photo: undefined }, false],
    ['a public one without a target', { ...open, target: '' }, false],
    ['a description filled up with blanks', { ...open, description: `${'a'.repeat(149)}  ` }, false],
  ])('%s', (_name, change, isReady) => {
    const draft = { ...least, ...change };
    expect(isComplete(questionsOf(draft, now, t), draft)).toBe(isReady);
  });

  test('a correction uploads only what is new, and loses nothing else', () => {
    const draft = draftOf(
      correctionOf({
        ...kind('public', 'user_edit'),
        title: 'Ogród',
        image_path: 'https://example.org/a.png',
        expiry_date: '2026-04-01 23:59:00',
        amount_to_load_up: '20.00',
        attachments: [{ file_name: 'plan.pdf' }, { file_name: 'zgoda.pdf' }],
      }),
    );
    // The new file bears the name of a saved one and takes its place: it is uploaded, and plan.pdf
    // alone is listed as kept.
    const { documents } = withDocuments(draft.documents, [file('zgoda.pdf')]);
    expect(bodyOf({ ...draft, documents })).toMatchObject({
      image: undefined,
      expiry_date: '2026-04-01',
      amount_to_load_up: '20.00',
      'attachments[]': [file('zgoda.pdf')],
      'kept_attachments[]': ['plan.pdf'],
    });
  });

  test('an eleventh document is left out', () => {
    // The ten that were there stay in order and the newcomer is dropped, which isCut reports.
    const { documents, isCut } = withDocuments([...'0123456789'].map(file), [file('x')]);
    expect([documents.length, documents.at(-1)?.name, isCut]).toEqual([10, '9', true]);
  });
});
