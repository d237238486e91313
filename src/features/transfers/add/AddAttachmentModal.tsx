/*
 * Draws the add menu as a panel that grows out of its lower right corner. The entries are put
 * together with each drawing from the caller's own and from the flags, and those that don't apply
 * are false and skipped. A pressed entry isn't run directly: `close` hands its action to `choose`
 * and asks the owner to hide the menu. `onHidden`, from the same hook as `choose`, goes to the
 * layer, so the choice and the hiding are tied together there.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { prefixed, routePrefix, useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { moveTo } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { attachmentPrefix } from './attachmentPrefix';

/**
 * The label is also the key of the row, so no two entries of one menu may share a label, the
 * built-in ones included.
 */
export interface AddOption {
  label: string;
  icon: GlyphName;
  onPress: () => void;
}

/**
 * The opened width. Closed, the panel measures `CLOSED` both ways, and each of the caller's
 * entries adds one `ROW` to its height.
 */
const WIDTH = 200;
const CLOSED = 50;
const ROW = 50;
/** Without the caller's own entries. */
const HEIGHTS = { transfer: 260, others: 230, own: 60 };

/**
 * The add menu: the caller's own entries, then a photo, a picture or a file as a new bill. In the transfers
 * tab it begins with a transfer and ends with the bills; `transation` adds to an operation instead.
 */
export function AddAttachmentModal({
  showModal,
  setShowModal,
  showBasicOptions = true,
  additionalOptions = [],
  transfer = false,
  transation = false,
  transationId,
}: {
  showModal: boolean;
  /**
   * Takes only false: the menu can close itself, but opening it is up to the owner.
   */
  setShowModal: (isOpen: false) => void;
  showBasicOptions?: boolean;
  additionalOptions?: AddOption[];
  transfer?: boolean;
  transation?: boolean;
  /**
   * Counts only together with `transation`.
   */
  transationId?: number | string;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const { height: screen } = useFrameSize();
  const insets = useInsets();
  const { navigate, state } = useNavigation();
  const prefix = routePrefix(state.routeName);
  // The two prefixes differ only when adding to an operation from a route that has none: then this
  // one is 'AnyTransfer_', while `prefix` stays empty.
  const addPrefix = transation ? attachmentPrefix(state.routeName) : prefix;
  // Null unless an operation is being added to, even if the caller passed an id.
  const id = transation ? transationId : null;

  // The camera and the gallery share one route and differ in the `camera` flag. In the transfers
  // tab the route is named outright, because the tab's own prefix can be empty.
  const addPhoto = (camera: boolean) =>
    transfer
      ? navigate('AnyTransfer_AddNewPhoto', { camera, transfer: true, transationId: id })
      : navigate(prefixed(addPrefix, 'AddNewPhoto'), { camera, transation, transationId: id });
  // The order here is the order in the menu. Entries that don't apply stay in the list as false
  // until it is drawn.
  const options: (AddOption | false)[] = [
    ...additionalOptions,
    transfer && {
      label: t('any_transfer'),
      icon: 'doubleleft',
      // Uses the screen's own prefix, not the one for attachments, since this starts a transfer
      // and adds nothing to an operation.
      onPress: () => {
        recordAction(ACTION_NAMES.TRANSFERS, 'TransferAny');
        navigate(prefixed(prefix, 'AnyTransfer'));
      },
    },
    showBasicOptions && {
      label: t('take_a_receipt_picture'),
      icon: 'camera',
      onPress: () => addPhoto(true),
    },
    showBasicOptions && {
      label: t('choose_from_gallery'),
      icon: 'picture',
      onPress: () => {
        recordAction(ACTION_NAMES.DOCUMENTS, 'PickFromGallery');
        addPhoto(false);
      },
    },
    showBasicOptions &&
      (transfer
        ? { label: t('bills'), icon: 'file1', onPress: () => navigate('AnyTransfer_Documents') }
        : {
            label: t('add_receipt'),
            icon: 'pdffile1',
            onPress: () => {
              recordAction(ACTION_NAMES.DOCUMENTS, 'TakePicture');
              navigate(prefixed(addPrefix, 'AddNewFile'), { transation, transationId: id });
            },
          }),
  ];

  const { choose, onHidden } = useChosen(showModal);
  // Without an argument nothing is chosen, so the cross and the layer's own request to close just
  // hide the menu.
  const close = (then?: () => void) => {
    choose(then);
    setShowModal(false);
  };

  // The rows share what the 60 high closing button leaves. In the transfers tab with one entry of
  // the caller's, 260 + 50 makes 310, and the remaining 250 give five rows of 50 each.
  const base = showBasicOptions ? HEIGHTS[transfer ? 'transfer' : 'others'] : HEIGHTS.own;
  const height = base + ROW * additionalOptions.length;
  // Created once and kept, because a new value with each drawing would lose how far the panel has
  // grown.
  const [growth] = useState(() => new Animated.Value(0));
  // Whatever `moveTo` returns becomes the effect's cleanup, so braces without a return would drop
  // it.
  useEffect(() => moveTo(growth, showModal ? 1 : 0, 300), [growth, showModal]);
  // Maps the growth from 0 to 1 onto a scale from `from` to 1. With a height of 260 the scales
  // start at 50 / 200 = 0.25 and 50 / 260, about 0.19, which makes the closed panel a square of
  // 50.
  const grow = (from: number) => growth.interpolate({ inputRange: [0, 1], outputRange: [from, 1] });

  return (
    <Floating
      isVisible={showModal}
      onRequestClose={() => close()}
      onHidden={onHidden}
      label={t('more__more_options')}
      place="fill"
    >
      <Animated.View
        style={[
          styles.panel,
          { height, bottom: insets.bottom + screen * 0.1, backgroundColor: neutral.white },
          { transform: [{ scaleX: grow(CLOSED / WIDTH) }, { scaleY: grow(CLOSED / height) }] },
        ]}
      >
        <View role="menu" style={styles.options}>
          {options.map(
            (option) =>
              option && (
                <Press
                  key={option.label}
                  role="menuitem"
                  onPress={() => close(option.onPress)}
                  style={[styles.option, { borderColor: neutral.light }]}
                >
                  <Glyph name={option.icon} size={20} color={primary.main} />
                  <Text
                    // The rows are as high as the opened panel lets them.
                    maxFontSizeMultiplier={1.2}
                    numberOfLines={2}
                    style={[font(13), { flex: 1, color: neutral.darkGray }]}
                  >
                    {option.label}
                  </Text>
                </Press>
              ),
          )}
        </View>
        <Press aria-label={t('close')} onPress={() => close()} style={styles.close}>
          <View style={[styles.cross, { backgroundColor: primary.secondary }]}>
            <Glyph name="times" size={18} color={neutral.white} />
          </View>
        </Press>
      </Animated.View>
    </Floating>
  );
}

/**
 * `transformOrigin` keeps the lower right corner in place while the panel scales; without it the
 * panel would grow from its middle. `overflow` clips the rows to the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    end: 30,
    width: WIDTH,
    borderRadius: 16,
    overflow: 'hidden',
    transformOrigin: 'bottom right',
  },
  options: { flex: 1 },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    borderBottomWidth: 1,
  },
  close: { height: 60, alignItems: 'center', justifyContent: 'center' },
  cross: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
