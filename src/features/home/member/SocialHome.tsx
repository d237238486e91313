import { ScrollView, StyleSheet } from 'react-native';
import { useInsets } from '#/ui/insets';
import { DescribedAssistants } from '../tiles/AssistantTiles';
import { UpdateStrip } from '../update/UpdateStrip';
import { NotificationsButton, ProfileButton, TopButtons } from './TopButtons';

/** The home of those who came by a social login: assistants to talk to. */
export function SocialHome({ disabledModules }: { disabledModules: Record<string, boolean> }) {
  const { top } = useInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingTop: 10 + top }]}>
      <TopButtons start={<NotificationsButton />} end={<ProfileButton />} />
      <UpdateStrip />
      <DescribedAssistants disabledModules={disabledModules} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: 15, paddingBottom: 70, gap: 20 },
});
