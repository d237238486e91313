import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Boundary } from '#/ui/Boundary';
import { useBounce } from '#/ui/buttons/useBounce';
import { useInsets } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { useFloatingGround, usePalette } from '#/ui/theme';
import { later } from '../later';
import { activeRoute, useActiveRoute } from '../services/navigation';
import { showFailure } from '../services/notices';
import { useScreenProps } from '../services/screenProps';
import { ACTION_NAMES, recordAction } from '../services/userActions';
import { useNewAnswers } from './helpChat';

const HelpMenu = later(() => import('./HelpMenu'));

/** The start screen, the assistants' chats and the voucher shop, which have no room for the button. */
const WITHOUT_HELP = /^(Introduce|ChatAI(_[1-7])?|MainTalvek)$/;

/** These have no tab bar, and nothing to press in the corner above which the button stands elsewhere. */
const WITH_FREE_CORNER = /^NonMember(?!NewAgreements)/;

/** The round button with the help menu, over every screen that has room for it. */
export function HelpButton() {
  const isOffered = useActiveRoute(({ name }) => !WITHOUT_HELP.test(name));
  const isEnabled = useScreenProps((props) => props.isHelpEnabled);
  return isOffered && isEnabled && <FloatingHelp />;
}

function FloatingHelp() {
  const t = useText();
  const insets = useInsets();
  const isLow = useActiveRoute(({ name }) => WITH_FREE_CORNER.test(name));
  const { neutral, primary, other } = usePalette();
  const backgroundColor = useFloatingGround();
  const hasUnread = useScreenProps((props) => props.unreadChats > 0);
  /** The menu belongs to the screen over which it was opened. */
  const [openOver, setOpenOver] = useState('');
  const isOpen = useActiveRoute(({ key }) => key === openOver);
  useNewAnswers();
  const bounce = useBounce(hasUnread ? 2_000 : 15_000);
  const giveUp = () => {
    if (!isOpen) return;
    setOpenOver('');
    showFailure();
  };
  const open = () => {
    recordAction(ACTION_NAMES.HELP_CENTER, 'Click');
    setOpenOver(activeRoute().key);
  };
  return (
    <>
      <Animated.View style={[styles.place, { bottom: (isLow ? 3 : 89) + insets.bottom }, bounce]}>
        <Press
          aria-label={t(hasUnread ? 'more__help_unread' : 'more__help')}
          aria-haspopup="menu"
          onPress={open}
          style={[styles.button, { borderColor: neutral.borderGray, backgroundColor }]}
        >
          <SvgIcon name="info" size={23} color={primary.main} />
          {hasUnread && <View style={[styles.dot, { backgroundColor: other.pink }]} />}
        </Press>
      </Animated.View>
      <Boundary of={isOpen} onFail={giveUp}>
        <HelpMenu isOpen={isOpen} close={() => setOpenOver('')} onLost={giveUp} />
      </Boundary>
    </>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', start: 10 },
  button: {
    width: 45,
    height: 45,
    borderRadius: 22.5,
    borderWidth: 0.4,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 8px rgba(0, 0, 0, .2)',
  },
  dot: { position: 'absolute', top: 0, end: -2, width: 15, height: 15, borderRadius: 7.5 },
});
