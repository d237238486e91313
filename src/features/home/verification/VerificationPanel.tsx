/*
 * Shows the title and description it is given and, to a user whose status is 'active', a link that
 * unfolds more and a button that starts the verification. With any other status only the texts are
 * left. Just the unfolding is its own state; the verification is up to the parent, through
 * onPress.
 */
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { openAddress } from '#/app/services/openAddress';
import type { UserStatus } from '#/app/services/session';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useEntrance } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** In place of the operations while the account isn't verified: what the operator says about it, and the start. */
export function VerificationPanel({
  title,
  description,
  isLoading = false,
  hideIdenfyButton = false,
  userStatus,
  onPress,
}: {
  /**
   * Without a title the unfolding link is left out too, even when there is a description.
   */
  title?: string;
  description?: string;
  isLoading?: boolean;
  /**
   * Takes away the button alone; the texts and the unfolding link stay.
   */
  hideIdenfyButton?: boolean;
  /**
   * An empty status counts as not active.
   */
  userStatus: UserStatus | '';
  onPress: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const [isExpanded, setIsExpanded] = useState(false);
  // This style has to go on an Animated.View, as a plain View can't follow animated values.
  const entrance = useEntrance({ y: 40 });
  const isActive = userStatus === 'active';
  const text = [styles.text, { color: neutral.infoGray }];
  // The texts are chosen with a ternary that ends in null: with && an empty string would itself be
  // rendered, and React Native refuses a string outside Text.
  return (
    <Animated.View style={[styles.panel, entrance]}>
      {title ? (
        <Text role="heading" aria-level={2} style={[font(20, 'semiBold'), text]}>
          {title}
        </Text>
      ) : null}
      {description ? <Text style={[font(12), text]}>{description}</Text> : null}
      {isActive && title ? (
        <LinkButton
          label={t(isExpanded ? 'collapse' : 'expand')}
          labelStyle={font(14)}
          onPress={() => setIsExpanded(!isExpanded)}
        />
      ) : null}
      {isActive && title && isExpanded ? (
        <>
          <Text style={[font(12), text]}>{t('account_verify__info__use_2')}</Text>
          <LinkButton
            label={t('more_information')}
            labelStyle={font(14)}
            onPress={() => void openAddress(Documents.VERIFICATION)}
          />
        </>
      ) : null}
      {isActive && !hideIdenfyButton && (
        <ButtonNext inverted label={t('account_verify__proceed')} isLoading={isLoading} onPress={onPress} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', alignItems: 'center', gap: 8, paddingHorizontal: 10 },
  text: { textAlign: 'center' },
});
