import { useEffect, useState } from 'react';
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
  const [progress] = useState(() => new Animated.Value(isLiked ? 1 : 0));
  useEffect(() => moveTo(progress, isLiked ? 1 : 0, 500), [isLiked, progress]);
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
  return (
    <Press
      {...description}
      aria-label={t('more__like')}
      aria-pressed={isLiked}
      disabled={isDisabled}
      onPress={() => onPress?.()}
      style={roomFor(iconSize)}
    >
      <View style={{ width: iconSize, height: iconSize }}>
        <Animated.View style={jump}>
          <Glyph name={iconUnlike} size={iconSize} color={iconColor} />
        </Animated.View>
        <Animated.View style={[{ position: 'absolute', opacity: progress }, jump]}>
          <Glyph name={iconLike} size={iconSize} color={iconColor} />
        </Animated.View>
      </View>
    </Press>
  );
}
