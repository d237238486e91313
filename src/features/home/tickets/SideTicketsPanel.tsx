import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { ModalCloseButton } from '#/ui/sheets/ModalCloseButton';
import { font, usePalette } from '#/ui/theme';

/** The user's tickets at hand, beside the home screen. */
export function SideTicketsPanel({
  isVisible,
  setIsVisible,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}) {
  const t = useText();
  const { top, bottom } = useInsets();
  const { background, neutral } = usePalette();
  const close = () => setIsVisible(false);
  return (
    <Floating isVisible={isVisible} onRequestClose={close} label={t('tickets')} place="fill">
      <View
        style={[
          styles.panel,
          { paddingTop: 20 + top, paddingBottom: 20 + bottom, backgroundColor: background.main },
        ]}
      >
        <View style={styles.heading}>
          <Text role="heading" style={[font(20, 'semiBold'), { color: neutral.darkGray }]}>
            {t('tickets')}
          </Text>
          <ModalCloseButton onPress={close} />
        </View>
        <View style={styles.empty}>
          <SvgIcon name="ticket" size={60} color={neutral.lightGray} />
          <Text style={[font(16), { color: neutral.infoGray }]}>{t('no_active_tickets')}</Text>
        </View>
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: '80%',
    height: '100%',
    alignSelf: 'flex-end',
    paddingHorizontal: 20,
    borderTopStartRadius: 25,
    borderBottomStartRadius: 25,
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});
