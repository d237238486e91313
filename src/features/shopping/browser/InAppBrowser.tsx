/*
 * Shows a web page between two bars that fold while it is read downwards. The page reports its
 * address, its scrolling and whether a field is being typed into: the address fills `place`, from
 * which the host and the ways back and forth are drawn, scrolling sets `isFolded`, and typing
 * swaps the bottom bar for the user's data. Commands travel the other way through the page's
 * handle, as back, forward or a script that types.
 */
import { useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { BROWSER_START } from '#/app/services/appConfig';
import { webAddress } from '#/app/services/openAddress';
import { session } from '#/app/services/session';
import { useText } from '#/i18n';
import type { PageHandle } from '#/platform/frames/PageFrame';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { ListIndicator } from '#/ui/ListIndicator';
import { BottomBar, TopBar, useUnfolding } from './bars';
import { Chips } from './Chips';
import { hostOf } from './host';
import { readScroll, SCROLL_SCRIPT, typingScript } from './pageScripts';

export interface NavigationState {
  url: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

interface BrowserProps {
  /** Only pages of the web are opened. Another one starts the browser anew. */
  url?: string;
  goBack?: () => void;
  /** Without the top bar, and so without a way to close it. */
  hideUrl?: boolean;
  /**
   * Called after the browser has taken over the same state itself. An unknown address is not
   * passed on.
   */
  onExternalNavigationChange?: (state: NavigationState) => void;
}

/** Somebody else's site with its host above it, and below it the ways back and forth or the user's data to type. */
export const InAppBrowser = ({ url = BROWSER_START, ...props }: BrowserProps) => (
  <Browser key={url} url={url} {...props} />
);

/**
 * The state before a page has reported anything: loading, with no way back or forth. With an empty
 * url it also serves for a page whose address is unknown.
 */
const startAt = (url: string): NavigationState => ({
  url,
  loading: true,
  canGoBack: false,
  canGoForward: false,
});

/**
 * InAppBrowser keys this component by url, so another url mounts it afresh. The initial states
 * below rely on that: `place` takes `url` only on the first render.
 */
function Browser({
  url,
  goBack = () => {},
  hideUrl = false,
  onExternalNavigationChange,
}: BrowserProps & { url: string }) {
  const t = useText();
  const box = useRef<View>(null);
  const page = useRef<PageHandle>(null);
  // The distance from the window's top to the box. KeyboardAvoidingView knows its position only
  // within its parent, so without this offset it would make too little room for the keyboard, by
  // just that distance.
  const [top, setTop] = useState(0);
  const [place, setPlace] = useState(startAt(url));
  const [isTyping, setIsTyping] = useState(false);
  // A message that readScroll can't read gives undefined and keeps the value as it was, whereas a
  // reported `false` passes through `??` and unfolds the bars.
  const [isFolded, setIsFolded] = useState(false);
  const shown = useUnfolding(isFolded);
  // Empty for an address that isn't of the web, such as `javascript:alert(1)`. The page is then
  // not mounted at all, and an error text takes its place.
  const address = webAddress(url);

  // Reports repeat for one page, for instance when it has finished loading. Those with the same
  // url leave the bars folded or unfolded as they are.
  const arrive = (next: NavigationState) => {
    // The next page may be somebody else's, and too short to scroll the bars back.
    if (next.url !== place.url) setIsFolded(false);
    setPlace(next);
  };

  return (
    <View ref={box} onLayout={() => box.current?.measureInWindow((_x, y) => setTop(y))} style={styles.fill}>
      <KeyboardAvoidingView
        behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
        keyboardVerticalOffset={top}
        style={styles.fill}
      >
        {!hideUrl && <TopBar shown={shown} host={hostOf(place.url)} onClose={goBack} />}
        {address ? (
          <EmbeddedPage
            ref={page}
            address={address}
            title={hostOf(address)}
            script={SCROLL_SCRIPT}
            onMessage={(message) => setIsFolded((before) => readScroll(message) ?? before)}
            onTyping={setIsTyping}
            onAddress={(present, { isLoading, ...ways }) => {
              // `isLoading` becomes `loading`, and the remaining ways are spread in under their
              // own names, which gives the shape of NavigationState.
              const state = { url: present, loading: isLoading, ...ways };
              arrive(state);
              onExternalNavigationChange?.(state);
            }}
            onUnknownAddress={() => arrive(startAt(''))}
          />
        ) : (
          <View style={styles.refused}>
            <ListIndicator show={false} text={t('something_was_wrong')} />
          </View>
        )}
        {isTyping ? (
          <Chips data={session.getPersonalData()} onType={(text) => page.current?.run(typingScript(text))} />
        ) : (
          <BottomBar
            shown={shown}
            onBack={place.canGoBack ? () => page.current?.back() : undefined}
            onForward={place.canGoForward ? () => page.current?.forward() : undefined}
          />
        )}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, refused: { flex: 1, justifyContent: 'center' } });
