/*
 * Checks the app's version and, when an update is due, shows a strip that links to the store, with
 * the news in a bubble beside it. The check runs when the strip mounts and again when the screen
 * gets focus, and its result is kept in state between.
 */
import { useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { StorePages } from '#/app/services/appConfig';
import { Common } from '#/app/services/common';
import { useFocus } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { Press } from '#/ui/Press';
import { InfoBubble } from '#/ui/sheets/InfoBubble';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/**
 * Reads the props at the moment of the call and doesn't subscribe to them, so a later change
 * redraws nothing by itself.
 */
export const isUpdateDue = () => !Common.checkAppVersion(screenProps().appVersion);

/**
 * Every platform but iOS gets the Android page.
 */
export const openStore = () => void openAddress(StorePages[Platform.OS === 'ios' ? 'ios' : 'android']);

/**
 * Offers the new version, with what is new in it. What is heard of while the user looks at the screen waits for
 * the next visit: nothing may move below their finger.
 */
export function UpdateStrip() {
  const t = useText();
  const { primary, immutable, neutral } = usePalette();
  // The function is passed, not called, so React runs it for the first state only and not at each
  // render.
  const [isDue, setIsDue] = useState(isUpdateDue);
  useFocus(() => setIsDue(isUpdateDue()));
  // Empty while there is no appInfo; the strip then goes without its bubble.
  const news = useScreenProps(({ appInfo }) => (appInfo ? appInfo.content : ''));
  const [isOpen, setIsOpen] = useState(false);
  // Stands after all the hooks, which React needs called in the same order at each render.
  if (!isDue) return null;
  return (
    <View style={[styles.strip, { backgroundColor: primary.main }]}>
      <Press role="link" onPress={openStore} style={styles.link}>
        <Text style={[font(13, 'medium'), { color: immutable.darkGray }]}>
          {t('new_version_of_the_application_is_available')}
        </Text>
      </Press>
      {news !== '' && (
        <InfoBubble
          buttonSize={20}
          textSize={12}
          invertStyles
          style={styles.bubble}
          isVisible={isOpen}
          setIsVisible={setIsOpen}
          content={
            <ScrollView>
              <Text style={[font(14), { color: neutral.darkGray }]}>{news}</Text>
            </ScrollView>
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15, borderRadius: 12 },
  link: { flex: 1, minHeight: 44, justifyContent: 'center' },
  bubble: { width: 'auto' },
});
