/*
 * Draws a badge that only leads to the guide page; a press adds no card to a wallet by itself. Its
 * label is chosen once, when the module loads, and any platform but iOS gets the second name.
 */
import { Platform, StyleSheet } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font } from '#/ui/theme';

/** The phone's own wallet, in plain letters. */
const WALLET = Platform.OS === 'ios' ? 'Apple Wallet' : 'Google Pay';

/** Opens the guide to paying by phone. */
export const AddToWalletButton = () => (
  <Press onPress={() => navigate('CreditCardAddToWallet')} style={styles.badge}>
    <SvgIcon name="cardAdd" size={22} color="#fff" />
    <Text style={[font(15, 'medium'), { color: '#fff' }]}>{WALLET}</Text>
  </Press>
);

/**
 * The colours are fixed and don't follow the theme. minHeight lets the badge grow with enlarged
 * text.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    minHeight: 45,
    marginTop: 20,
    paddingHorizontal: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#A6A6A6',
    backgroundColor: '#000',
  },
});
