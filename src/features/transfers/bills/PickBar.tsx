/*
 * Draws one of two bars depending on `count`. At zero it shows the title, a reload button and the
 * ways to pick all or open the bin; from one on it shows the number picked, a cross to clear the
 * picks, and the actions on them. The picks, the busy flag and the work behind those actions
 * belong to the caller, and a button whose optional callback is missing is not drawn.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { type ListData, ReloadButton, useReloadControl } from '#/ui/RefreshList';
import { Settled } from '#/ui/Settled';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** The line above a list: its title and the way to its bin, or what can be done with the picked rows. */
export function PickBar({
  list,
  title,
  count,
  isBusy,
  onOpenBin,
  onPickAll,
  onClear,
  onRestore,
  onDelete,
}: {
  list: ListData<unknown>;
  title?: string;
  count: number;
  /**
   * Puts a spinner in place of restore and delete, so neither can be pressed again meanwhile;
   * clearing the picks stays possible.
   */
  isBusy: boolean;
  onOpenBin?: () => void;
  /** For who can't press long. */
  onPickAll?: () => void;
  onClear: () => void;
  onRestore?: () => void;
  onDelete: () => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const reload = useReloadControl(list);
  // Shared by the title and the number. `styles.title` has `flex: 1`, so whichever is shown takes
  // the free width and pushes the buttons to the end.
  const words = [font(16, 'medium'), styles.title, { color: neutral.darkGray }];
  if (count === 0)
    return (
      <View style={styles.bar}>
        {title ? (
          <Text role="heading" aria-level={2} numberOfLines={1} style={words}>
            {title}
          </Text>
        ) : null}
        {!list.isLoading && <ReloadButton {...reload} />}
        {onPickAll && <Action icon="check" name={t('select_all')} onPress={onPickAll} />}
        {onOpenBin && <Action icon="trash-alt" name={t('trash')} onPress={onOpenBin} />}
      </View>
    );
  return (
    <View style={styles.bar}>
      <Action icon="times" name={t('deselect_all')} onPress={onClear} />
      <Text style={words}>{count}</Text>
      {isBusy ? (
        <View style={styles.action}>
          <Spinner size={20} color={primary.main} />
        </View>
      ) : (
        // They stand where "Select all" was.
        <Settled style={styles.actions}>
          {onRestore && <Action isLabelled icon="undo" name={t('restore')} onPress={onRestore} />}
          <Action isLabelled icon="trash-alt" name={t('delete')} onPress={onDelete} />
        </Settled>
      )}
    </View>
  );
}

function Action({
  icon,
  name,
  isLabelled = false,
  onPress,
}: {
  icon: GlyphName;
  name: string;
  /**
   * Shows the name beside the icon; without it the name is still there as the `aria-label`.
   */
  isLabelled?: boolean;
  onPress: () => void;
}) {
  const { neutral } = usePalette();
  // `onPress` is wrapped so that the press event is not handed on to callbacks that take no
  // arguments.
  return (
    <Press aria-label={name} onPress={() => onPress()} style={[styles.action, isLabelled && styles.labelled]}>
      {isLabelled && (
        <Text numberOfLines={1} style={[font(13), { flexShrink: 1, color: neutral.darkGray }]}>
          {name}
        </Text>
      )}
      <Glyph name={icon} size={22} />
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    minHeight: 44,
    paddingHorizontal: 10,
  },
  title: { flex: 1, minWidth: 24, paddingStart: 6 },
  actions: { flexDirection: 'row', flexShrink: 1 },
  action: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: 6,
    height: 44,
    paddingHorizontal: 11,
  },
  // "Wiederherstellen" and "Löschen" stand side by side.
  labelled: { paddingHorizontal: 7 },
});
