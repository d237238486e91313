import { StyleSheet, View } from 'react-native';
import { Text } from '#/ui/Text';
import { Spinner } from './Spinner';
import { font, usePalette } from './theme';

/** What an empty list says: a title and what could be here. */
function EmptyStateItem({ label, description }: { label?: string; description: string }) {
  const { neutral } = usePalette();
  return (
    <View>
      {label ? <Text style={[styles.label, { color: neutral.infoGray }]}>{label}</Text> : null}
      <Text style={[styles.description, { color: neutral.infoGray }]}>{description}</Text>
    </View>
  );
}

/** Stands in a list without rows: a spinner while `show`, and what is said when nothing came. */
export function ListIndicator({
  show = true,
  text = '',
  componentData,
}: {
  show?: boolean;
  text?: string;
  /** In place of `text`. */
  componentData?: { label?: string; description: string }[];
}) {
  const { neutral, primary } = usePalette();
  return (
    <View style={styles.column}>
      {show && <Spinner size={35} color={primary.main} />}
      {!show &&
        componentData?.map((item, index) => <EmptyStateItem key={`${index} ${item.label}`} {...item} />)}
      {!show && !componentData && text ? (
        <Text style={[styles.text, { color: neutral.infoGray }]}>{text}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { padding: 10, alignItems: 'center' },
  text: { ...font(16), textAlign: 'center' },
  label: { ...font(20, 'semiBold'), textAlign: 'center' },
  description: { ...font(12), textAlign: 'center', paddingBottom: 15 },
});
