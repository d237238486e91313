/*
 * Checks what becomes of written text while a message is on its way. `sendToHelpChat` is a mock
 * whose promise each test settles itself, while the store stays the real one, so opening the chat
 * and ending the session reach the sheet through it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { endSession } from '#/app/services/endSession';
import { Layer } from '#/ui/layer/Layer';
import { HelpChatSheet } from './HelpChatSheet';
import { sendToHelpChat, useHelpChat } from './helpChat';

jest.mock('./helpChat', () => ({ ...jest.requireActual('./helpChat'), sendToHelpChat: jest.fn() }));

const field = () => screen.getByLabelText('more__chat_message');
const open = () => act(() => useHelpChat.setState({ isOpen: true }));

beforeEach(() => {
  render(
    <Layer>
      <HelpChatSheet />
    </Layer>,
  );
  open();
});

test.each([
  ['arrives', true, 'and more'],
  ['is lost', false, 'Hello and more'],
])('what is written while a message is on its way stays, when that %s', async (_what, hasArrived, left) => {
  let answer = (_hasArrived: boolean) => {};
  jest.mocked(sendToHelpChat).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  fireEvent.changeText(field(), 'Hello ');
  fireEvent(field(), 'submitEditing');
  expect(sendToHelpChat).toHaveBeenLastCalledWith('Hello');
  // Sending has emptied the field, so this leaves just `and more` in it. A lost `Hello` must come
  // back before that.
  fireEvent.changeText(field(), `${field().props.value}and more`);
  await act(async () => answer(hasArrived));
  expect(field().props.value).toBe(left);
});

test('the next user finds nothing of what the one before wrote, also when it is lost only then', async () => {
  let answer = (_hasArrived: boolean) => {};
  jest.mocked(sendToHelpChat).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  fireEvent.changeText(field(), 'My secret');
  fireEvent(field(), 'submitEditing');
  fireEvent.changeText(field(), 'and another');
  // This closes the chat as well, hence the second `open`. The answer comes after both, when the
  // text must no longer find its way into the field.
  act(() => endSession());
  open();
  await act(async () => answer(false));
  expect(field().props.value).toBe('');
});
