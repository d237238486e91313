import { memo, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { Boundary } from './Boundary';
import { Text } from './Text';
import { font, usePalette } from './theme';

interface Props {
  row: any;
  draw: (row: any) => ReactElement;
}

const Drawn = ({ row, draw }: Props) => draw(row);

function Unreadable() {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <Text style={[styles.text, { color: neutral.infoGray }]}>
      {t('the_service_is_temporarily_unavailable')}
    </Text>
  );
}

const instead = () => <Unreadable />;

/** A row of a list. One that can't be drawn says so in its place, and the others go on. */
export const SafeRow = memo(({ row, draw }: Props) => (
  <Boundary of={row} instead={instead}>
    <Drawn row={row} draw={draw} />
  </Boundary>
));

const styles = StyleSheet.create({
  text: { ...font(12), paddingVertical: 12, paddingHorizontal: 20, textAlign: 'center' },
});
