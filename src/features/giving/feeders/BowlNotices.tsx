/*
 * Asks for the user's animal once after mounting and then shows one of two notices: thanks with
 * that animal, or a request to choose one. Nothing is drawn until the answer is there. Both
 * notices get the same visibility and close function from the parent and share one floating card,
 * so closing works alike in each.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Floating } from '#/ui/layer/Floating';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { AnimalPicture } from './AnimalPicture';
import { type Animal, fetchAnimal } from './requests';

/**
 * For the screen after a purchase that has filled bowls: thanks the user once, or asks them whose they are. The
 * campaign tells the animal, since the one kept on the device may be another user's.
 */
export function BowlNotices() {
  // Undefined means no answer yet and draws nothing, whereas null means that no animal has been
  // chosen and brings up the request. Merging the two would flash the request at users who do have
  // an animal.
  const [animal, setAnimal] = useState<Animal | null>();
  // Closing only turns this off. The animal stays, so the notice remains mounted with its content
  // and Floating is told to hide it.
  const [isVisible, setIsVisible] = useState(true);
  useEffect(() => void fetchAnimal().then(setAnimal), []);
  if (animal === undefined) return null;
  const notice = { isVisible, close: () => setIsVisible(false) };
  return animal ? <BowlFilledModal type={animal} {...notice} /> : <NoAnimalChosenModal {...notice} />;
}

interface Notice {
  isVisible: boolean;
  close: () => void;
}

/**
 * `type` is taken out here, and the rest goes to the card unchanged.
 */
function BowlFilledModal({ type, ...notice }: Notice & { type: Animal }) {
  const { neutral } = usePalette();
  // The line break is written inside a template string, since JSX would fold a break in plain text
  // into a space.
  return (
    <NoticeCard {...notice} label="BRAWO!">
      <Text style={[styles.text, { color: neutral.darkGray }]}>
        <Text style={styles.title}>BRAWO!</Text>
        {`\nNapełniłeś miskę dla ${type === 'cat' ? 'kota' : 'psa'}. Dziękujemy ❤`}
      </Text>
      <AnimalPicture name={type} size={140} />
      <PrimaryButton inverted label="Ok" onPress={notice.close} />
    </NoticeCard>
  );
}

function NoAnimalChosenModal(notice: Notice) {
  const t = useText();
  const { neutral } = usePalette();
  // Closes first, so that the notice does not stay above the screen it leads to.
  const choose = () => {
    notice.close();
    navigate('AnimalFeedersChoice');
  };
  return (
    <NoticeCard {...notice} label={t('no_animal_choose')}>
      <AnimalPicture name="animals" size={140} />
      <Text style={[styles.title, { color: neutral.darkGray }]}>{t('no_animal_choose')}</Text>
      <Text style={[styles.text, { color: neutral.darkGray }]}>{t('choose_animal_text')} ❤</Text>
      <PrimaryButton inverted label={t('choose_animal')} onPress={choose} />
    </NoticeCard>
  );
}

function NoticeCard({ isVisible, close, label, children }: Notice & { label: string; children: ReactNode }) {
  const { neutral } = usePalette();
  // Four fifths of the frame: 320 in a frame 400 wide.
  const width = useFrameSize().width * 0.8;
  return (
    <Floating isVisible={isVisible} onRequestClose={close} label={label}>
      <View style={[styles.card, { width, backgroundColor: neutral.white }]}>{children}</View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', gap: 16, padding: 24, borderRadius: 16 },
  title: { ...font(20, 'semiBold'), textAlign: 'center' },
  text: { ...font(16), textAlign: 'center' },
});
