/*
 * Shows a shop's pictures in a floating panel and reports what was picked. In single mode a press
 * reports the picture and closes the panel. With `multipick` presses only change a choice held
 * inside, which reaches the caller when the button submits it. Closing in another way drops that
 * choice.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { ModalCloseButton } from '#/ui/sheets/ModalCloseButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { ShopPicture } from '../requests';

/** A grid of pictures. With `multipick` several are chosen and submitted, else a press chooses one. */
export function ImagePickerModal({
  data,
  isVisible,
  setIsVisible,
  label,
  multipick = false,
  onSelect,
  onSubmit,
  onSubmitLabel,
  userSelectedImages = [],
}: {
  data: ShopPicture[];
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  label: string;
  multipick?: boolean;
  onSelect?: (picture: ShopPicture) => void;
  /**
   * Gets the whole choice and not just what changed, so the caller can replace its list with it.
   */
  onSubmit?: (pictures: ShopPicture[]) => void;
  onSubmitLabel?: string;
  /**
   * The starting choice. It is read anew when the panel opens or closes, so a change while it
   * stays open has no effect.
   */
  userSelectedImages?: ShopPicture[];
}) {
  const { neutral } = usePalette();
  const { top, bottom } = useInsets();
  // Makes two columns: in a frame 390 wide a side is 150, so two take 300 and a third doesn't fit.
  const side = useFrameSize().width / 2.6;
  const [{ chosen, wasVisible }, setChoice] = useState({ chosen: userSelectedImages, wasVisible: isVisible });
  // Sets state while rendering, which React allows for a component's own state and answers by
  // rendering again at once. The old choice is therefore not seen on reopening. Storing the new
  // `isVisible` makes the condition false the next time, without which this would loop.
  if (wasVisible !== isVisible) setChoice({ chosen: userSelectedImages, wasVisible: isVisible });

  const close = () => setIsVisible(false);
  const isChosen = ({ id }: ShopPicture) => chosen.some((one) => one.id === id);
  // A new picture is added at the end, so the choice keeps the order of the presses. `wasVisible`
  // has to be passed along, because the state is replaced whole and a lost value would reset the
  // choice on the next render.
  function press(picture: ShopPicture) {
    if (multipick)
      return setChoice({
        wasVisible,
        chosen: isChosen(picture) ? chosen.filter(({ id }) => id !== picture.id) : [...chosen, picture],
      });
    onSelect?.(picture);
    close();
  }
  function submit() {
    onSubmit?.(chosen);
    close();
  }

  return (
    <Floating isVisible={isVisible} onRequestClose={close} label={label}>
      <View style={[styles.panel, { backgroundColor: neutral.white, marginTop: top, marginBottom: bottom }]}>
        <View style={styles.head}>
          <Text
            role="heading"
            aria-level={2}
            style={[font(16, 'medium'), { flex: 1, color: neutral.darkGray }]}
          >
            {label}
          </Text>
          <ModalCloseButton onPress={close} />
        </View>
        <ScrollView contentContainerStyle={styles.grid}>
          {data.map((picture, index) => (
            <Press
              key={picture.id}
              aria-label={`${label} ${index + 1}`}
              {...(multipick && { role: 'checkbox', 'aria-checked': isChosen(picture) })}
              onPress={() => press(picture)}
            >
              <Image
                source={{ uri: picture.url }}
                style={{
                  width: side,
                  height: side,
                  borderRadius: 10,
                  opacity: !multipick || isChosen(picture) ? 1 : 0.4,
                }}
              />
            </Press>
          ))}
        </ScrollView>
        {multipick && <ButtonNext inverted label={onSubmitLabel} onPress={submit} />}
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, borderRadius: 15, padding: 10 },
  head: { flexDirection: 'row', alignItems: 'center', paddingStart: 10, paddingBottom: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
