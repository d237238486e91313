/*
 * Lays out the assistants in two ways with one kind of cell: a wrapping grid of tiles, or a list
 * with a description beside each tile. Both look up in disabledModules whether the module of an
 * assistant is off. The cell takes the press and opens the assistant.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { useTilesInRow } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import {
  type Assistant,
  assistantLabel,
  assistantModule,
  assistantText,
  openAssistant,
  socialAssistants,
  walletAssistants,
} from './assistants';
import { MenuTile } from './MenuTile';

/** The side of the tiles that stand beside their description. */
const DESCRIBED = 130;

/**
 * The keys are the names that assistantModule builds, such as chat_ai_3; one without an entry
 * counts as on. AssistantGrid is memoised, so a change within the same record doesn't redraw it:
 * pass a new one.
 */
interface Props {
  /** True: the operator has switched it off. */
  disabledModules: Record<string, boolean>;
}

/** Six assistants, in rows. */
export const AssistantGrid = memo(({ disabledModules }: Props) => (
  <View style={styles.grid}>
    {walletAssistants.map((assistant) => (
      <AssistantCell
        key={assistant.number}
        assistant={assistant}
        isOff={disabledModules[assistantModule(assistant)]}
      />
    ))}
  </View>
));

/** Four assistants, each beside what it can do. */
export const DescribedAssistants = ({ disabledModules }: Props) => (
  <View style={styles.list}>
    {socialAssistants.map((assistant) => (
      <AssistantCell
        key={assistant.number}
        assistant={assistant}
        isOff={disabledModules[assistantModule(assistant)]}
        isDescribed
      />
    ))}
  </View>
);

/**
 * An assistant that is off keeps its place, greyed and without a press, so the others don't move.
 */
function AssistantCell({
  assistant,
  isOff = false,
  isDescribed = false,
}: {
  assistant: Assistant;
  isOff?: boolean;
  isDescribed?: boolean;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const label = t(assistantLabel(assistant));
  // False in the grid, which leaves the description out of both the spoken label and the drawing.
  const text = isDescribed && t(assistantText(assistant));
  // Gives the width of a grid cell: with 3 in a row each takes 33.3%, and six fill two rows. The
  // list doesn't use it, but a hook can't be called conditionally.
  const inRow = useTilesInRow();
  return (
    <Press
      aria-label={text ? `${label}. ${text}` : label}
      disabled={isOff}
      onPress={() => openAssistant(assistant)}
      style={isDescribed ? styles.row : [styles.cell, { width: `${100 / inRow}%` }]}
    >
      <MenuTile
        type={isOff ? '' : 'main'}
        disabled={isOff}
        tileColor={assistant.tileColor}
        svgName={assistant.svgName}
        iconSize={50}
        label={label}
        size={isDescribed ? DESCRIBED : undefined}
      />
      {text && <Text style={[font(13), styles.text, { color: neutral.darkGray }]}>{text}</Text>}
    </Press>
  );
}

/**
 * In a row the description takes what the tile of 130 and the gap of 16 leave.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { alignItems: 'center', paddingVertical: 6 },
  list: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1 },
});
