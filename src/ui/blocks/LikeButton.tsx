/*
 * Shows a liked or unliked glyph and animates the change between them. The caller owns isLiked: a
 * press just calls onPress, and the motion starts when the prop changes. Until the motion ends,
 * the state remembers the old value, and the difference between the two is what mounts Jump. When
 * Jump reports its end, the two agree again and a plain glyph takes its place.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type ColorValue, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { moveTo } from '#/ui/motion';
import { Press, roomFor } from '#/ui/Press';

/** A heart or a thumb that jumps when it is liked. */
export function LikeButton({
  iconLike = 'heart',
  iconUnlike = 'heart-outline',
  iconSize = 20,
  iconColor = 'red',
  isLiked = false,
  isDisabled = false,
  description,
  onPress,
}: {
  iconLike?: GlyphName;
  iconUnlike?: GlyphName;
  iconSize?: number;
  iconColor?: ColorValue;
  isLiked?: boolean;
  isDisabled?: boolean;
  /** Tells screen readers what is liked. */
  description?: object;
  onPress?: () => void;
}) {
  const t = useText();
  // Starts equal to isLiked, so nothing jumps on first show. If isLiked flips back during the
  // motion, the two agree at once and Jump is removed.
  const [restsAt, setRestsAt] = useState(isLiked);
  const glyph = (name: GlyphName) => <Glyph name={name} size={iconSize} color={iconColor} />;
  return (
    <Press
      {...description}
      aria-label={t('more__like')}
      aria-pressed={isLiked}
      disabled={isDisabled}
      onPress={() => onPress?.()}
      style={roomFor(iconSize)}
    >
      {restsAt === isLiked ? (
        glyph(isLiked ? iconLike : iconUnlike)
      ) : (
        <Jump toLiked={isLiked} unliked={glyph(iconUnlike)} liked={glyph(iconLike)} onEnd={setRestsAt} />
      )}
    </Press>
  );
}

/** Only there while it moves: long lists have a thumb in every other row. */
function Jump({
  toLiked,
  unliked,
  liked,
  onEnd,
}: {
  toLiked: boolean;
  unliked: ReactNode;
  liked: ReactNode;
  onEnd: (isLiked: boolean) => void;
}) {
  // Starts at the side being left: 0 when moving to liked, 1 when moving to unliked. The
  // initializer function creates the value once, not on each render.
  const [progress] = useState(() => new Animated.Value(toLiked ? 0 : 1));
  useEffect(() => {
    // An end short of the target leaves the state alone, so onEnd fires only when the motion has
    // really arrived.
    moveTo(progress, toLiked ? 1 : 0, 500, { onEnd: (isThere) => isThere && onEnd(toLiked) });
    return () => progress.stopAnimation();
  }, [toLiked, progress, onEnd]);
  // Scale dips to 0.7, peaks at 2.5 when progress is 0.6 and returns to 1, while the tilt reaches
  // -35 degrees halfway. Both curves begin and end at rest, so swapping in the plain glyph causes
  // no leap.
  const jump = {
    transform: [
      {
        scale: progress.interpolate({
          inputRange: [0, 0.2, 0.6, 0.8, 1],
          outputRange: [1, 0.7, 2.5, 0.7, 1],
        }),
      },
      { rotate: progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: ['0deg', '-35deg', '0deg'] }) },
    ],
  };
  // The unliked glyph stays in the layout and gives the box its size; the liked one lies on top
  // and fades with progress. Both need the same transform to stay aligned.
  return (
    <View>
      <Animated.View style={jump}>{unliked}</Animated.View>
      <Animated.View style={[{ position: 'absolute', opacity: progress }, jump]}>{liked}</Animated.View>
    </View>
  );
}
