/*
 * Tests the feeder hook, the change of group, the bowls' progress bar and the phone book of
 * invitees against canned HTTP answers. `answer` fixes what the next requests receive,
 * `openFeeder` mounts the hook inside a screen context whose focus the test moves by hand, and
 * `settle` lets pending work finish. The order counts: set the answer, open or focus the screen,
 * settle, then assert.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Country } from '#/app/services/country';
import { ScreenContext } from '#/app/services/navigation';
import { usePhoneBook } from '#/features/transfers';
import { Contact } from '#/platform/device/contacts';
import { answerAll } from '#/test/answers';
import { makePlace } from '#/test/place';
import { Bowls } from './Bowls';
import { INVITEES } from './invitations';
import { changeGroup } from './requests';
import { useFeeder } from './useFeeder';

jest.mock('#/platform/device/contacts', () => ({ Contact: { getAll: jest.fn(), isAllowed: jest.fn() } }));

const answer = (body: object) => answerAll(200, JSON.stringify(body));
/**
 * A timer fires after the promise callbacks already queued, so the mocked answers have reached
 * state by then; `act` covers the updates they cause.
 */
const settle = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));

function openFeeder() {
  const { place, focus } = makePlace();
  const navigate = (place.navigation.navigate = jest.fn());
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ScreenContext value={place}>{children}</ScreenContext>
  );
  return {
    ...renderHook(useFeeder, { wrapper }),
    navigate,
    focus: (isNow: boolean) => act(() => focus(isNow)),
  };
}

test('a late "no animal" leads nowhere once the screen is left, and leaving asks nothing', async () => {
  answer({ data: { collection_target: null } });
  const { navigate, focus } = openFeeder();
  // Focus is lost while both requests of the opening load are still under way, so the null animal
  // arrives on a screen that is no longer in front.
  focus(false);
  await settle();
  expect(navigate).not.toHaveBeenCalled();
  // Two requests make one load, the animal and the info; a third would mean that leaving had asked
  // again.
  expect(fetch).toHaveBeenCalledTimes(2);

  focus(true);
  await settle();
  expect(navigate.mock.calls).toEqual([['AnimalFeedersChoice']]);
});

test('a failure ends the waiting, and a later one keeps what was known', async () => {
  answerAll(500);
  const { result, focus } = openFeeder();
  await settle();
  expect(result.current).toMatchObject({ isLoading: false, feeder: undefined });

  answer({ data: { collection_target: 'dog', members: 2 } });
  act(result.current.retry);
  await settle();
  // The dog is known by now. The load started by coming back fails with 400, and the assertion
  // proves that it doesn't wipe the earlier feeder.
  answerAll(400);
  focus(false);
  focus(true);
  await settle();
  expect(result.current.feeder).toMatchObject({ animal: 'dog', info: { members: 2 } });
});

// Both null and an empty array arrive with status 200, yet `changeGroup` must treat them as a
// refusal when creating.
test.each([[null], [[]]])('an answer with the data %j has made no group', async (data) => {
  answer({ data });
  expect(await changeGroup('create')).toMatchObject({ kind: 'refused' });
});

// The cases fit (20 - missing) / 20: 15 missing gives 5 / 20 = 25 percent, and -4 would give 120
// but is held at 100.
test.each([
  [20, 0],
  [15, 25],
  [0, 100],
  [-4, 100],
])('%i bowls short of a bonus fill the bar to %i, also without counts of the group', (missing, percent) => {
  render(<Bowls feeder_group_id={1} members={2} total_to_bonus={missing} />);
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now: percent });
  expect(screen.getAllByText('0').length).toBeGreaterThanOrEqual(2);
  expect(screen.queryByText(/Zebrane miski bonusowe/)).toBeNull();
});

test('users of the app come first, also where no area code is stored', async () => {
  jest.spyOn(Country, 'getDefaultCountry').mockReturnValue({ areaCode: 48 } as any);
  jest
    .spyOn(Country, 'getValidatorsByAreaCode')
    .mockImplementation((code) => (code === 48 ? ({ mobilePhoneLength: 9 } as any) : undefined));
  // Ewa has no number and must vanish. The lower-case "ala" must sort after Adam under the same
  // "A", so it is not the first of its label.
  const people = [
    ['Zenon', '600 100 300'],
    ['Ula', '+48 601-000-111'],
    ['Adam', '602000222'],
    ['ala', '603000333'],
    ['Ewa'],
  ];
  jest.mocked(Contact.getAll).mockResolvedValue(
    people.map(([givenName, ...phoneNumbers]) => ({
      id: givenName,
      givenName,
      middleName: '',
      familyName: '',
      phoneNumbers,
    })),
  );
  answer({ mobilePhones: ['48600100300'] });

  const { result } = renderHook(() => usePhoneBook(INVITEES));
  await act(() => result.current.reload());
  const { book } = result.current;
  // Unless the book is ready this expression is false, which fails the comparison instead of
  // hiding a load that went wrong.
  expect(
    book.status === 'ready' &&
      book.contacts.map((one) => [
        one.isFirstAppearance && one.contactLabel,
        one.person,
        one.phoneNumberFormatted,
      ]),
  ).toEqual([
    ['Użytkownik Zelvora', 'Zenon', '48600100300'],
    ['A', 'Adam', '48602000222'],
    [false, 'ala', '48603000333'],
    ['U', 'Ula', '48601000111'],
  ]);
});
