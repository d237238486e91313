import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { Form, Outcome, Refused } from '#/app/services/changes';
import { useSave } from '#/app/services/useSave';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import type { SheetProps } from '#/ui/sheets/BottomSheetModal';
import { InfoModal } from '#/ui/sheets/InfoModal';

/** Ends a form: what it makes is made once, and the user is led on when it is done. */
export function SaveButton<Body>({
  label,
  disabled,
  save,
  success,
  onSaved,
  onRefused,
}: {
  label: string;
  disabled?: boolean;
  save: (form: Form) => Promise<Outcome<Body>>;
  /** The sheet that says so when it is done. Without one, `onSaved` follows at once and shows it. */
  success?: Pick<SheetProps, 'iconName' | 'content'> & { label: string };
  onSaved: (body: Body) => void;
  onRefused?: (refused: Refused) => unknown;
}) {
  const [isBusy, send] = useSave();
  const [saved, setSaved] = useState<{ body: Body; isTold: boolean }>();

  const onDone = (body: Body) => {
    if (!success) return onSaved(body);
    setSaved({ body, isTold: false });
    return success.label;
  };

  return (
    <>
      <ButtonNext
        inverted
        label={label}
        disabled={disabled}
        isLoading={isBusy}
        onPress={() => {
          Keyboard.dismiss();
          void send(save, onDone, onRefused);
        }}
      />
      {/* Over the page's fields: what is changed now wouldn't be saved. */}
      {isBusy && <View collapsable={false} style={StyleSheet.absoluteFill} />}
      {saved && (
        <InfoModal
          {...success}
          isVisible={!saved.isTold}
          setIsVisible={() => setSaved({ ...saved, isTold: true })}
          onConfirm={() => onSaved(saved.body)}
        />
      )}
    </>
  );
}
