/*
 * Lists the actions for one card and switches each on or off by the card's status and by whether
 * work is under way. Changes to the card and the showing of codes go to the caller through
 * callbacks, while activation, new codes and operations open their own pages.
 */
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { MenuButton } from '#/ui/buttons/MenuButton';
import { EDGE_COLOR } from '#/ui/theme';
import { type Code, type PaymentCard, standingOf } from './card';

/**
 * These names also build the text keys, such as "show_pin" or "credit_card__epin", so a further
 * code needs its texts too.
 */
const CODES = ['pin', 'epin'] as const;

/** What can be done with one card; its status decides. */
export function CardButtons({
  card,
  shown,
  isBusy,
  onToggle,
  onFreeze,
  onRemove,
}: {
  /**
   * A plastic card always has the activation button, but it can be pressed only while the status
   * is INACTIVE.
   */
  card: PaymentCard;
  /** The codes that are seen now. */
  shown: Partial<Record<Code, string>>;
  /**
   * Switches off every button here, so no second action starts during the first.
   */
  isBusy: boolean;
  /**
   * One callback both shows and hides: a code with a value in `shown` gets the "hide" label, a
   * missing or empty one gets "show".
   */
  onToggle: (code: Code) => void;
  /** Also thaws. */
  onFreeze: () => void;
  onRemove: () => void;
}) {
  const t = useText();
  // A standing that doesn't say whether the card can be blocked counts as no, which switches off
  // both freezing and removal.
  const { isFrozen, canBeBlocked = false } = standingOf(card);
  // Codes need an active card; the operations can be opened whatever the status.
  const isUsable = card.status === 'ACTIVE' && !isBusy;
  return (
    <>
      {card.card_type === 'PLASTIC' && (
        <MenuButton
          label={t('credit_card__activate')}
          iconName="cardActivate"
          isActive={card.status === 'INACTIVE' && !isBusy}
          onPress={() => navigate('CreditCardActivate')}
        />
      )}
      {CODES.map((code) => (
        <MenuButton
          key={code}
          label={t(shown[code] ? `hide_${code}` : `show_${code}`)}
          iconName="cardPinShow"
          isPrimary={code === 'pin'}
          isActive={isUsable}
          onPress={() => onToggle(code)}
        />
      ))}
      {CODES.map((code) => (
        <MenuButton
          key={code}
          label={t(`credit_card__${code}`)}
          iconName="cardPinChange"
          isPrimary={code === 'pin'}
          isActive={isUsable}
          onPress={() => navigate('CreditCardPin', { cardId: card.id, type: code })}
        />
      ))}
      <View style={styles.divider} />
      <MenuButton
        label={t(isFrozen ? 'credit_card__unblock' : 'credit_card__block')}
        content={t('credit_card__info__temp_block')}
        iconName="cardBlock"
        isPrimary={isFrozen}
        isActive={canBeBlocked && !isBusy}
        onPress={onFreeze}
      />
      <MenuButton
        label={t('credit_card__perm_block')}
        content={t('credit_card__info__perm_lock')}
        iconName="cardPermBlock"
        isActive={canBeBlocked && !isBusy}
        onPress={onRemove}
      />
      <ButtonNext
        inverted
        label={t('show_operations')}
        disabled={isBusy}
        onPress={() => navigate('CreditCardOperations', { cardId: card.id })}
      />
    </>
  );
}

const styles = StyleSheet.create({ divider: { height: 1, marginVertical: 10, backgroundColor: EDGE_COLOR } });
