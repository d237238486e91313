/*
 * Shows a sheet that takes a PIN of four digits, has the operator check it and reports to its
 * owner. Typed digits and the stored PIN that the finger releases both go through `enter`, so they
 * get the same verdict. `question` stands for the current showing: the effect sets it, closing
 * clears it, and work that has waited for a promise compares it before it goes on. With the login
 * mode `social` there is no field, only a text that says so.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Common } from '#/app/services/common';
import { useScreenProps } from '#/app/services/screenProps';
import { tLabel, useText } from '#/i18n';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { PickerSheet } from '#/ui/forms/PickerSheet';
import { PinDotsInput } from '#/ui/forms/PinDotsInput';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { askForOwner, storedPin } from '../pin/storedPin';
import { checkPin } from './requests';

const LENGTH = 4;
const UNTOUCHED = { pin: '', error: '' };

/**
 * Asks for the PIN before something hidden is shown. After the right one comes `onSuccess`, then
 * `setIsVisible(false)`; every other end is `setIsVisible(false)` alone.
 */
export function ValidateUserModal({
  isVisible,
  setIsVisible,
  onSuccess,
  label,
  autoInit = true,
  autoFocus = true,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onSuccess: () => void;
  /** What it is asked for: a text, or the key of one. */
  label?: string;
  /** Asks for the finger at once, where the user logs in with it. */
  autoInit?: boolean;
  autoFocus?: boolean;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const hasPin = useScreenProps((props) => props.loginMode !== 'social');
  const [{ pin, error }, setEntry] = useState(UNTOUCHED);
  const [hasFinger, setHasFinger] = useState(false);
  /** Another object each time it is shown: what an earlier question has started says nothing to this one. */
  const question = useRef<{ isChecking: boolean }>(undefined);
  // Holds the callbacks of the latest render, so a check that ends several renders later doesn't
  // call outdated ones.
  const owner = useRef({ onSuccess, setIsVisible });
  useEffect(() => {
    owner.current = { onSuccess, setIsVisible };
  });

  const close = () => {
    // Cleared at once, not only by the effect's cleanup, so an answer that arrives before the next
    // render already finds the question over.
    question.current = undefined;
    owner.current.setIsVisible(false);
  };

  const enter = async (digits: string) => {
    const asked = question.current;
    // Input is dropped when nothing is being asked or a check is running, so one showing has at
    // most one request out.
    if (!asked || asked.isChecking) return;
    setEntry({ pin: digits, error: '' });
    if (digits.length < LENGTH) return;
    // Set before the wait, or a second entry could slip in. Only a refusal resets it, as a right
    // PIN ends the question.
    asked.isChecking = true;
    const verdict = await checkPin(digits);
    // Compares the objects, not whether one exists: after closing and reopening there is a
    // question again, but not the one that this answer belongs to.
    if (question.current !== asked) return;
    if (verdict.isRight) {
      owner.current.onSuccess();
      close();
    } else {
      asked.isChecking = false;
      // The empty field lets the next try start from its first digit, and also ends the spinner,
      // which shows while four digits stand there.
      setEntry({ pin: '', error: verdict.message });
    }
  };

  const enterByFinger = async () => {
    // Remembered before the sensor is asked, since the user may close the sheet while that waits.
    const asked = question.current;
    const stored = (await askForOwner(t('cancel'))) && (await storedPin.read());
    if (stored && question.current === asked) await enter(stored);
  };

  // Reads the current `autoInit` and `t` without being a dependency of the effect below. As
  // dependencies they would rerun it, which empties the field and starts a new question.
  const offerFinger = useEffectEvent((isReady: boolean) => {
    setHasFinger(isReady);
    if (isReady && autoInit) void enterByFinger();
  });
  useEffect(() => {
    if (!isVisible || !hasPin) return;
    const asked = (question.current = { isChecking: false });
    void storedPin.isReady().then((isReady) => question.current === asked && offerFinger(isReady));
    // Also covers the ends that don't pass through `close`: the owner hides the sheet itself, or
    // the component unmounts.
    return () => {
      question.current = undefined;
      setEntry(UNTOUCHED);
    };
  }, [isVisible, hasPin]);

  const request = hasPin ? label && tLabel(label) : t('more__no_pin');
  return (
    <PickerSheet isVisible={isVisible} onClose={close} label={t('identify__introduce__01')}>
      <View style={styles.content}>
        {!!request && <Text style={[font(15), { color: neutral.darkGray }]}>{request}</Text>}
        {hasPin && (
          <View>
            <PinDotsInput
              value={pin}
              onChangeText={(text) => void enter(Common.onlyDigitalAsString(text))}
              autoFocus={autoFocus}
              error={error}
            />
            <View style={styles.below}>
              {pin.length === LENGTH ? (
                <Spinner size={24} />
              ) : (
                hasFinger && <LinkButton label={t('use_biometric')} onPress={enterByFinger} />
              )}
            </View>
          </View>
        )}
      </View>
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingVertical: 8, gap: 20 },
  below: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
