/*
 * Draws a sheet at the end edge of the screen, with a heading, a close button and the list of
 * tickets. The parent holds whether it is open, and the panel only asks for a change through
 * setIsVisible. When a ticket leads elsewhere, its way there is handed to useChosen and the panel
 * closes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TicketsAtHand } from '#/features/mobility';
import { useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { ModalCloseButton } from '#/ui/sheets/ModalCloseButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** The user's tickets at hand, beside the home screen. They are fetched anew each time it opens. */
export function SideTicketsPanel({
  isVisible,
  setIsVisible,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}) {
  const t = useText();
  // The insets add to the panel's own 20: with a top inset of 47 the content starts at 67. The
  // bottom one is inside the scrolled content, so the last ticket can be scrolled clear of the
  // edge.
  const { top, bottom } = useInsets();
  const { background, neutral } = usePalette();
  // The two belong together: onHidden has to reach Floating, or useChosen isn't told that the
  // panel has gone.
  const { choose, onHidden } = useChosen(isVisible);
  const close = () => setIsVisible(false);
  return (
    <Floating
      isVisible={isVisible}
      onRequestClose={close}
      onHidden={onHidden}
      label={t('tickets')}
      place="fill"
    >
      <View style={[styles.panel, { paddingTop: 20 + top, backgroundColor: background.main }]}>
        <View style={styles.heading}>
          <Text role="heading" style={[font(20, 'semiBold'), { color: neutral.darkGray }]}>
            {t('tickets')}
          </Text>
          <ModalCloseButton onPress={close} />
        </View>
        <ScrollView contentContainerStyle={[styles.tickets, { paddingBottom: 20 + bottom }]}>
          <TicketsAtHand
            leave={(open) => {
              // Handed over before the closing is asked for, so that useChosen already has it when
              // onHidden comes.
              choose(open);
              close();
            }}
          />
        </ScrollView>
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  // A ticket's code takes three quarters of the screen's width.
  panel: {
    width: '90%',
    height: '100%',
    alignSelf: 'flex-end',
    borderTopStartRadius: 25,
    borderBottomStartRadius: 25,
  },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  tickets: { flexGrow: 1, paddingHorizontal: 12 },
});
