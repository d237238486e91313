import { ScrollView, StyleSheet } from 'react-native';
import { TAB_BAR_RISE } from '#/app/services/navigation';
import { useInsets } from '#/ui/insets';
import { DescribedAssistants } from '../tiles/AssistantTiles';
import { UpdateStrip } from '../update/UpdateStrip';
import { NotificationsButton, ProfileButton, TopButtons } from './TopButtons';

/** The home of those who came by a social login: assistants to talk to. */
export function SocialHome({ disabledModules }: { disabledModules: Record<string, boolean> }) {
  const { top } = useInsets();
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={[styles.page, { paddingTop: 10 + top }]}>
      <TopButtons start={<NotificationsButton />} end={<ProfileButton />} />
      <UpdateStrip />
      <DescribedAssistants disabledModules={disabledModules} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Down to the tab bar, on both sides of its round button.
  scroll: { marginBottom: -TAB_BAR_RISE },
  page: { flexGrow: 1, paddingHorizontal: 15, paddingBottom: 70 + TAB_BAR_RISE, gap: 20 },
});
