/*
 * Draws one row of the contact list: an optional heading with a line, a pressable card with
 * picture, name and number, and at its end a mark, a tick or an invite button. What stands there
 * follows from two facts, whether the contact uses the app and whether the user is verified,
 * together with `selectMode`. The row keeps no selection of its own; presses hand the whole `item`
 * back to the parent, which answers through new props. The one thing it holds itself is whether
 * its invite button is waiting.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { letterColor } from '#/features/home';
import { capitals, useText } from '#/i18n';
import { Avatar } from '#/ui/Avatar';
import { Glyph } from '#/ui/artwork/Glyph';
import { Honeycomb } from '#/ui/artwork/Logo';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { ContactItem } from './contactList';

interface ContactListItemProps {
  item: ContactItem;
  /**
   * Left out, it counts as true, and a heading is drawn even when the label is empty.
   */
  isFirstAppearance?: boolean;
  /**
   * Read from this prop, not from the field of the same name in `item`; the parent has to pass
   * both heading values along.
   */
  contactLabel?: string;
  /** Presses choose whom to invite. Users of the app have nothing to be invited to. */
  selectMode?: boolean;
  /**
   * Colours the border of the card in either mode, while the tick also needs `selectMode` and a
   * contact who can be invited.
   */
  isSelected?: boolean;
  /** Only then can they invite. */
  isUserVerified?: boolean;
  /**
   * The row looks here for the picture and ignores `item.thumbnailPath`, so a parent that forgets
   * it gets the initial on a coloured ground.
   */
  photoPath?: string;
  /**
   * Receives the item, so that one function can serve all rows. A new closure for each row would
   * change this prop at every drawing, and `memo` would then save nothing.
   */
  onPress?: (item: ContactItem) => void;
  onSelectModePress?: (item: ContactItem) => void;
  onLongPress?: () => void;
  /** Gets a function that ends the row's waiting. */
  onInvitationPress?: (item: ContactItem, setIsInviting: (isInviting: boolean) => void) => void;
}

/** A contact with name and number, and a heading where a new letter begins. */
export const ContactListItem = memo(function ContactListItem({
  item,
  isFirstAppearance = true,
  contactLabel = '',
  selectMode = false,
  isSelected = false,
  isUserVerified = false,
  photoPath,
  onPress,
  onSelectModePress,
  onLongPress,
  onInvitationPress,
}: ContactListItemProps) {
  const t = useText();
  const { neutral, primary, irregular, immutable } = usePalette();
  // Belongs to this row alone, so one waiting row doesn't disable the buttons of the others.
  const [isInviting, setIsInviting] = useState(false);
  // A nameless contact carries its number as `person`. The two are compared below so that the
  // number is neither written nor read out twice.
  const { person, phoneNumber, hasQuintaroApp } = item;
  // Destructuring takes the first whole character, even one made of two UTF-16 units, where
  // `person[0]` would cut it in half. An empty name gives ''.
  const [letter = ''] = person;
  // Decides the checkbox role, the tick and the invite button together. For a user who isn't
  // verified all three are missing, and a contact who already uses the app shows the honeycomb
  // instead.
  const canInvite = !hasQuintaroApp && isUserVerified;

  return (
    <View style={styles.box}>
      {isFirstAppearance && (
        <View style={styles.heading}>
          <Text role="heading" aria-level={2} style={[font(13, 'medium'), { color: neutral.infoGray }]}>
            {contactLabel}
          </Text>
          <View style={[styles.line, { backgroundColor: neutral.light }]} />
        </View>
      )}
      <View
        style={[
          styles.card,
          { borderColor: isSelected ? primary.main : neutral.light, backgroundColor: neutral.white },
        ]}
      >
        <Press
          role={selectMode && canInvite ? 'checkbox' : 'button'}
          aria-checked={selectMode && canInvite ? isSelected : undefined}
          aria-label={[person, phoneNumber !== person && phoneNumber, hasQuintaroApp && 'Zelvora']
            .filter(Boolean)
            .join(', ')}
          disabled={selectMode && hasQuintaroApp}
          onPress={() => (selectMode ? onSelectModePress : onPress)?.(item)}
          onLongPress={onLongPress}
          style={[styles.person, selectMode && hasQuintaroApp && styles.off]}
        >
          <Avatar picture={photoPath} color={letterColor(letter)}>
            <Text style={[font(18, 'medium'), { color: immutable.white }]}>{letter.toUpperCase()}</Text>
          </Avatar>
          <View style={styles.texts}>
            <Text numberOfLines={1} style={[font(15, 'medium'), { color: neutral.darkGray }]}>
              {person}
            </Text>
            {phoneNumber !== person && (
              <Text numberOfLines={1} style={[font(12), { color: neutral.infoGray }]}>
                {phoneNumber}
              </Text>
            )}
          </View>
          {hasQuintaroApp && <Honeycomb width={24} height={24} />}
          {canInvite && selectMode && (
            <View
              style={[
                styles.tick,
                { borderColor: isSelected ? primary.main : neutral.gray },
                isSelected && { backgroundColor: primary.main },
              ]}
            >
              {isSelected && <Glyph name="check" size={16} color={neutral.white} />}
            </View>
          )}
        </Press>
        {canInvite && !selectMode && (
          <Press
            aria-label={`${t('invite')}: ${person}`}
            disabled={isInviting}
            onPress={() => {
              // Set before the parent is called, because the parent may end the waiting at once;
              // in the other order this line would switch the spinner on again. The row never ends
              // the waiting by itself.
              setIsInviting(true);
              onInvitationPress?.(item, setIsInviting);
            }}
            style={styles.invite}
          >
            {isInviting ? (
              <Spinner size={20} color={primary.main} />
            ) : (
              <View style={[styles.pill, { borderColor: irregular.primaryToWhiteColor }]}>
                <Text style={[font(11, 'medium'), { color: irregular.primaryToWhiteColor }]}>
                  {capitals(t('invite'))}
                </Text>
              </View>
            )}
          </Press>
        )}
      </View>
    </View>
  );
});

/**
 * `minWidth: 0` on `person` and `texts` lets them shrink below the width of their content, so a
 * long name is cut to its one line instead of pushing the tick or the button out of the card.
 */
const styles = StyleSheet.create({
  box: { width: '100%', paddingHorizontal: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 12, paddingBottom: 4 },
  line: { flex: 1, height: 1 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: 5,
    borderWidth: 1,
    borderRadius: 6,
    boxShadow: '0 1px 4px rgba(0, 0, 0, .08)',
  },
  person: {
    flex: 1,
    minWidth: 0,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
  },
  off: { opacity: 0.4 },
  texts: { flex: 1, minWidth: 0 },
  tick: {
    width: 24,
    height: 24,
    borderWidth: 1.5,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  invite: { minWidth: 44, height: 60, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  pill: { borderWidth: 1, borderRadius: 20, paddingHorizontal: 12, paddingVertical: 5 },
});
