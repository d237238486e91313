/*
 * Gives the saved documents a screen with a search field above them: what is typed is kept in
 * `phrase` and handed down, so the header and the list need not know each other.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useText } from '#/i18n';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { SavedDocuments } from './SavedDocuments';

/** The inbox's first tab as a screen of its own. */
export default function DocumentsSavedScreen() {
  const t = useText();
  const { top } = useInsets();
  const [phrase, setPhrase] = useState('');
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      <SearchHeader backButton placeholder={`${t('find_document')}...`} filterList={setPhrase} />
      <SavedDocuments phrase={phrase} />
    </View>
  );
}
