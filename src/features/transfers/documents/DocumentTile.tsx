/*
 * Draws a document as a tile with an icon, a name and, depending on its use, a pick mark, a
 * download button or a delete cross. Whether anything is picked is read from the shared `choice`,
 * so the first pick turns every tile with that choice from a button into a checkbox. Outside
 * picking, a press navigates to the document's view. Deleting goes through the same `move` request
 * that the bills use.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { prefixed, useNavigation } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { useEntrance } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { attachmentPrefix } from '../add/attachmentPrefix';
import { billsDay } from '../bills/billsTime';
import { move } from '../bills/requests';
import type { Choice } from '../bills/usePicked';
import { documentKind } from './kind';
import type { DocumentRecord } from './requests';

/**
 * The key `none` serves documents whose kind isn't recognised; the tile then still appears and can
 * be opened.
 */
const ICONS = { image: 'picture', pdf: 'pdffile1', none: 'times' } as const;

/** One document in a grid of three columns. A press opens it; a long one, or any while some are picked, picks it. */
export function DocumentTile({
  data,
  choice,
  download = false,
  downloadFile,
  transation = false,
}: {
  data: DocumentRecord;
  /** Absent: it can't be picked. */
  choice?: Choice<number>;
  /** It offers its file instead of being picked. */
  download?: boolean;
  /**
   * Gets the whole record; the tile itself fetches nothing.
   */
  downloadFile?: (record: DocumentRecord) => void;
  /** An attachment of an operation, which its cross deletes. */
  transation?: boolean;
}) {
  const t = useText();
  const { neutral, primary, immutable } = usePalette();
  const { navigate, state } = useNavigation();
  const entrance = useEntrance({ y: 30 }, 1_000);
  const { id, name, path, type, file_extension: fileExtension } = data;
  // True as soon as any document is picked, not just this one. With ids 3 and 5 picked, the tile
  // of 8 is a checkbox too, left unchecked.
  const isPicking = Boolean(choice?.picked.length);
  const isPicked = Boolean(choice?.picked.includes(id));

  // In download mode this stops before the toggle, so neither a long press nor a press can pick
  // the tile.
  const toggle = () => download || choice?.toggle(id);
  // Attachments open under a route name prefixed according to the current route, other documents
  // under the plain one. The view gets the path, type and extension along, so it can start on the
  // file before the details are loaded.
  const open = () =>
    navigate(prefixed(transation ? attachmentPrefix(state.routeName) : '', 'DocumentView'), {
      id,
      path,
      fileName: name,
      type,
      name,
      date: billsDay(data.date ?? data.created_at),
      fileExtension,
    });

  return (
    <Animated.View style={[styles.cell, entrance]}>
      <Press
        role={isPicking ? 'checkbox' : 'button'}
        aria-checked={isPicking ? isPicked : undefined}
        aria-label={name}
        onPress={isPicking ? toggle : open}
        onLongPress={choice && toggle}
        style={[styles.tile, { backgroundColor: neutral.white, borderWidth: download ? 0 : 1 }]}
      >
        <View style={styles.box}>
          <Glyph name={ICONS[documentKind(type, fileExtension) ?? 'none']} size={40} color={primary.main} />
        </View>
        <Text
          numberOfLines={1}
          style={[styles.name, { backgroundColor: neutral.light, color: neutral.darkGray }]}
        >
          {name}
        </Text>
        {isPicking && (
          <View
            style={[styles.badge, styles.mark, { backgroundColor: isPicked ? primary.main : EDGE_COLOR }]}
          >
            {isPicked && <Glyph name="check" size={16} color={immutable.darkGray} />}
          </View>
        )}
      </Press>
      {download && (
        <Press
          aria-label={`${t('share_or_download')}: ${name}`}
          onPress={() => downloadFile?.(data)}
          style={styles.download}
        >
          <Glyph name="download" />
        </Press>
      )}
      {transation && <RemoveAttachment data={data} />}
    </Animated.View>
  );
}

/**
 * A component of its own, so each attachment has its own busy state and one deletion doesn't put a
 * spinner on the others. It doesn't take the tile away itself: that happens when the list of
 * records changes.
 */
function RemoveAttachment({ data }: { data: DocumentRecord }) {
  const t = useText();
  const { neutral } = usePalette();
  const [isBusy, run] = useWork();
  return (
    <Press
      aria-label={`${t('delete')}: ${data.name}`}
      aria-busy={isBusy}
      onPress={() => void run(() => move('attachmentsApi', 'delete', [data.id]))}
      style={styles.remove}
    >
      <View style={[styles.badge, { backgroundColor: neutral.light }]}>
        {isBusy ? <Spinner size={14} color={neutral.darkGray} /> : <Glyph name="times" size={14} />}
      </View>
    </Press>
  );
}

/**
 * Three cells of 33.33% fill a row, and the padding is inside that width. The cross has a
 * pressable area of 44 by 44 around a badge of 22, and lies over the corner of the cell, outside
 * the tile's own press area, so pressing it doesn't open the document.
 */
const styles = StyleSheet.create({
  cell: { width: '33.33%', padding: 6 },
  tile: { borderRadius: 10, borderColor: EDGE_COLOR, overflow: 'hidden' },
  box: { height: 80, alignItems: 'center', justifyContent: 'center' },
  name: { ...font(11), paddingHorizontal: 6, paddingVertical: 5, textAlign: 'center' },
  badge: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', top: 5, end: 5 },
  remove: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  download: { height: 44, alignItems: 'center', justifyContent: 'center' },
});
