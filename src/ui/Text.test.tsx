/*
 * Switches the language while a text and a field stay mounted under one InLanguage, and checks
 * that they restyle without a second render call.
 */
import { act, render, screen } from '@testing-library/react-native';
import { setLanguage } from '#/i18n';
import { TextInput } from './forms/TextInput';
import { InLanguage } from './language/writing';
import { Text } from './Text';
import { font } from './theme';

test('texts and fields that are shown change their typeface with the language, and keep their weight', async () => {
  await setLanguage('pl');
  await render(
    <InLanguage>
      <Text style={font(14, 'semiBold')}>Zelvora</Text>
      <TextInput aria-label="Name" style={font(14)} />
    </InLanguage>,
  );
  await act(() => setLanguage('vi'));
  // System is one family name for both weights, so semiBold has to arrive as fontWeight 600;
  // Poppins-SemiBold below carries it in the name.
  expect(screen.getByText('Zelvora')).toHaveStyle({ fontFamily: 'System', fontWeight: '600' });
  expect(screen.getByLabelText('Name')).toHaveStyle({ fontFamily: 'System', fontWeight: '400' });
  await act(() => setLanguage('de'));
  expect(screen.getByText('Zelvora')).toHaveStyle({ fontFamily: 'Poppins-SemiBold' });
});
