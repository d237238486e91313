/*
 * Draws an operation as a card with a picture, two lines of text and, for transfers between users
 * of the app, a like button. The operation comes down through the `ShownOperation` context, not
 * through props, so a list can hand the same views another operation and only the parts that read
 * it are drawn again. `OperationRow` provides that context itself; `ShownOperationRow` needs a
 * provider above it. Likes live in a store outside the rows, which the row and the preview it
 * opens both write to.
 */
import { createContext, memo, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { onSessionEnd } from '#/app/services/endSession';
import type { RouteTo, ScreenNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Avatar } from '#/ui/Avatar';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LikeButton } from '#/ui/blocks/LikeButton';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { colors, font, usePalette } from '#/ui/theme';
import { likeOperation } from './likeOperation';
import {
  amountColor,
  avatarLetter,
  counterpart,
  letterColor,
  operationAmount,
  shortTitle,
} from './operationText';
import { handleOperationImages } from './operationTypes';
import type { UserOperation } from './userOperation';

/** Long amounts are drawn smaller, so that the date beside them isn't cut. */
const amountSize = ({ length }: string): number => (length <= 12 ? 15 : length <= 16 ? 13 : 11);

/** With its margins. */
export const OPERATION_HEIGHT = 90;

/** Likes given since the lists were loaded, by the operations' uuids. They outlast a row that is scrolled away. */
const useLikes = create<Record<string, boolean>>(() => ({}));
// The `true` replaces the state instead of merging into it. Merging an empty object would change
// nothing, and the likes would last into the next session.
onSessionEnd(() => useLikes.setState({}, true));

/**
 * The card's `id` and the buttons' `aria-describedby` both come from here; if they differed, the
 * description would point at nothing.
 */
const rowId = ({ operationUuid }: UserOperation) => `operation-${operationUuid}`;

/** For buttons that every row has. Browsers read out the row that is named, phones the hint. */
export const descriptionOf = (item: UserOperation): object => ({
  'aria-describedby': rowId(item),
  accessibilityHint: counterpart(item),
});

/** A long list gives a row's views one operation after another. Only what reads it here is drawn anew then. */
export const ShownOperation = createContext(undefined as unknown as UserOperation);

/**
 * Passed down from the list, so that a row doesn't need to know in which stack it stands.
 */
interface Way {
  navigate: ScreenNavigation['navigate'];
  /** The preview's name in the stack of the list. */
  navigateTo: RouteTo<'PreviewOperationScreen'>;
}

/** An operation in a list: who, when, what for and how much. A press opens its preview. */
export const OperationRow = ({ item, ...way }: Way & { item: UserOperation }) => (
  <ShownOperation value={item}>
    <ShownOperationRow {...way} />
  </ShownOperation>
);

/**
 * For callers that put something between the context and the row, as a row that slides aside does.
 * Without a provider the context is undefined and the card fails when it reads the operation.
 */
export const ShownOperationRow = (way: Way) => (
  <View style={styles.box}>
    <Card {...way} />
  </View>
);

/**
 * A sign "-" and a text "25" give "- 25"; without a sign the text stands alone. The spoken label
 * and the drawn amount both use it, so they stay the same.
 */
function amountText(item: UserOperation): string {
  const { sign, text } = operationAmount(item);
  return sign ? `${sign} ${text}` : text;
}

function Card({ navigate, navigateTo }: Way) {
  const item = use(ShownOperation);
  // The texts below follow the language.
  useText();
  const { neutral } = usePalette();
  // Selects the mark of this operation alone, so a like in another row doesn't draw this one
  // again. It is undefined until a like is given here.
  const isLikedHere = useLikes((likes) => likes[item.operationUuid]);
  // `setState` merges here, so the marks of other operations stay.
  const setIsLikedHere = (mark: boolean) => useLikes.setState({ [item.operationUuid]: mark });
  // Either source is enough: a mark of `false` doesn't take away a like that came with the
  // operation itself.
  const isLiked = isLikedHere || Boolean(item.like);

  const name = counterpart(item);
  const title = shortTitle(item);
  const { operationUuid, operationType } = item;
  // The preview gets the operation's id and type, not the operation itself, and a function through
  // which a like given there comes back to this row.
  const open = () =>
    navigate(navigateTo, {
      operationUuid,
      operationType,
      operationTypeTranslated: item.translations?.operationType,
      // The preview passes in its own state and setter, as it may know of a like that this row
      // doesn't. The function holds on to this operation, so the mark reaches the right one even
      // if the row shows another by then.
      setLike: (wasLiked?: boolean, setMark?: (isLiked: boolean) => void) =>
        likeOperation(item, wasLiked, (mark) => {
          // The store is told first and then the preview, if it gave a setter, so both show the
          // same.
          setIsLikedHere(mark);
          setMark?.(mark);
        }),
    });

  // The like button stands beside the pressable card, not inside it, so pressing it doesn't open
  // the preview. Its key is the operation's uuid: a row that gets another operation starts with a
  // new button, and nothing the old one kept is carried over.
  return (
    <>
      <Press
        id={rowId(item)}
        aria-label={[name, amountText(item), title !== name && title, item.operationCreatedAt]
          .filter(Boolean)
          .join(', ')}
        onPress={open}
        style={[styles.card, colors({ borderColor: neutral.light, backgroundColor: neutral.white })]}
      >
        <Picture item={item} />
        <Lines />
        {item.hidden && (
          <View style={styles.veil}>
            <Glyph name="eye-slash" size={35} color={neutral.darkGray} />
          </View>
        )}
      </Press>
      <Like
        key={operationUuid}
        item={item}
        isLiked={isLiked}
        onLike={() => likeOperation(item, isLiked, setIsLikedHere)}
      />
    </>
  );
}

/**
 * Without props, `memo` never has a reason to draw this again, so the layout stays while the two
 * parts inside follow the context by themselves.
 */
const Lines = memo(() => (
  <View style={styles.lines}>
    <View style={styles.line}>
      <WhoAndWhat />
    </View>
    <View style={styles.line}>
      <WhenAndHowMuch />
    </View>
  </View>
));

/**
 * The title is left out when it is empty or only repeats the name, just as in the card's spoken
 * label.
 */
function WhoAndWhat() {
  const item = use(ShownOperation);
  // A name that is missing is told in the user's language.
  useText();
  const color = colors({ color: usePalette().neutral.darkGray });
  const name = counterpart(item);
  const title = shortTitle(item);
  return (
    <>
      <Text numberOfLines={1} style={[styles.name, color]}>
        {name}
      </Text>
      {title !== '' && title !== name && (
        <Text numberOfLines={1} style={[styles.title, color]}>
          {title}
        </Text>
      )}
    </>
  );
}

function WhenAndHowMuch() {
  const item = use(ShownOperation);
  const palette = usePalette();
  // The size is chosen from the whole text, sign and space included: 11 characters alone are drawn
  // at 15, but with "- " before them they make 13 and are drawn at 13. From 17 on it is 11.
  const amount = amountText(item);
  return (
    <>
      <Text numberOfLines={1} style={[styles.date, colors({ color: palette.neutral.infoGray })]}>
        {item.operationCreatedAt}
      </Text>
      <Text
        style={[
          font(amountSize(amount), 'semiBold'),
          colors({ color: amountColor(item, palette) }),
          operationAmount(item).isVoid && styles.void,
        ]}
      >
        {amount}
      </Text>
    </>
  );
}

/**
 * An icon for the operation's type goes before the letter. The background follows the type's
 * colour if it has one, otherwise the letter's, so operations with the same letter look alike.
 */
function Picture({ item }: { item: UserOperation }) {
  const palette = usePalette();
  const { white } = palette.immutable;
  const { operationImage, imageSize, iconColor } = handleOperationImages(item.operationType, palette);
  const letter = avatarLetter(item);
  return (
    <Avatar picture={item.merchant_icon_url} color={iconColor ?? letterColor(letter)}>
      {operationImage ? (
        <SvgIcon name={operationImage} size={imageSize} color={white} />
      ) : (
        <Text style={[font(26), colors({ color: white })]}>{letter.toUpperCase()}</Text>
      )}
    </Avatar>
  );
}

/** Who received money can say thanks; who sent it sees the thanks. */
function Like({ item, isLiked, onLike }: { item: UserOperation; isLiked: boolean; onLike: () => void }) {
  const { neutral, primary } = usePalette();
  const isIncoming = item.operationType === 'incomingTransferWithApp';
  // An incoming transfer has the button whether liked or not, and it can be pressed until it is
  // liked. An outgoing one shows it only once liked, and never as something to press. Other types
  // have none. The return stands after `usePalette`, because hooks must run in each drawing.
  if (!isIncoming && !(item.operationType === 'outgoingTransferWithApp' && isLiked)) return null;
  return (
    <View style={[styles.like, { borderColor: neutral.light, backgroundColor: neutral.white }]}>
      <LikeButton
        iconLike="thumb-up"
        iconUnlike="thumb-up-outline"
        iconSize={15}
        iconColor={isIncoming ? primary.main : neutral.infoGray}
        isLiked={isLiked}
        isDisabled={!isIncoming || isLiked}
        description={descriptionOf(item)}
        onPress={onLike}
      />
    </View>
  );
}

/**
 * The heights belong together: the card's 70 and the box's margins of 10 above and below make the
 * 90 of `OPERATION_HEIGHT`. Changing the margin means changing the 20 that is subtracted as well.
 * The like button hangs 10 below the box, which just fills the lower margin without reaching the
 * next row.
 */
const styles = StyleSheet.create({
  box: { width: '100%', marginVertical: 10 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: OPERATION_HEIGHT - 20,
    paddingHorizontal: 12,
    gap: 10,
    borderWidth: 1,
    borderRadius: 6,
    boxShadow: '0 1px 4px rgba(0, 0, 0, .08)',
  },
  lines: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { ...font(12, 'medium'), flex: 1 },
  date: { ...font(12), flex: 1 },
  title: { ...font(10), maxWidth: '50%' },
  void: { textDecorationLine: 'line-through' },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', opacity: 0.2 },
  like: {
    position: 'absolute',
    bottom: -10,
    end: -5,
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
