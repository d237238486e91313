/*
 * Demo of a set of tabs in which a page can lead to another and hand it a parameter. The last page
 * has no label, and the button on each page goes there.
 */
import { View } from 'react-native';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Text } from '#/ui/Text';
import { Tabs, useTabs } from '#/ui/tabs/Tabs';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

/**
 * Pressed on "Active tickets", the button passes that text as from, and the plan page reads "Came
 * from Active tickets". Until a from is given, nothing stands after the text.
 */
function Page({ text }: { text: string }) {
  const palette = usePalette();
  const { navigate, params } = useTabs();
  return (
    <View style={{ padding: 16, gap: 12 }}>
      <Text style={[font(14), { color: palette.neutral.darkGray }]}>
        {text} {params.from}
      </Text>
      <PrimaryButton label="To the page without a label" onPress={() => navigate('plan', { from: text })} />
    </View>
  );
}

/**
 * The name 'plan' must stay the same here and in the navigate call in Page.
 */
export default function TabSets() {
  return (
    <Case title="Built when first shown, then kept">
      <View style={{ height: 200 }}>
        <Tabs
          pages={[
            { name: 'active', label: 'Active', content: <Page text="Active tickets" /> },
            { name: 'history', label: 'History', content: <Page text="Old tickets" /> },
            { name: 'favourites', label: 'Favourites', content: <Page text="Favourites" /> },
            { name: 'plan', content: <Page text="Came from" /> },
          ]}
        />
      </View>
    </Case>
  );
}
