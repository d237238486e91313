import { useEffect } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Logo as Drawing } from '#/ui/artwork/Logo';
import { moveTo } from '#/ui/motion';

// Shared by the first screens: one takes over from the other while the logo still grows.
const presence = new Animated.Value(0);
const scale = presence.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1] });
let isThere = false;

/** The logo, which zooms in once when the app starts. */
export function Logo() {
  useEffect(() => {
    if (isThere) return;
    // A screen that closes stops it; the next one goes on from there.
    const onEnd = (hasArrived: boolean) => {
      isThere = hasArrived;
    };
    moveTo(presence, 1, 1000, { easing: Easing.out(Easing.cubic), onEnd });
  }, []);
  return (
    <Animated.View
      role="img"
      aria-label="Zelvora"
      style={[styles.logo, { opacity: presence, transform: [{ scale }] }]}
    >
      <Drawing width="100%" height="100%" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  logo: { width: '70%', maxWidth: 300, aspectRatio: 672 / 127, alignSelf: 'center' },
});
