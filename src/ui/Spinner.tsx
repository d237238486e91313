import type { ColorValue } from 'react-native';
import { View } from 'react-native';
import { useText } from '#/i18n';
import { Circle, Svg } from '#/platform/drawing/svg';
import { Turning } from '#/platform/drawing/Turning';
import { usePalette } from './theme';

const BALLS = 8;
const balls = Array.from({ length: BALLS }, (_, index) => {
  const angle = (index / BALLS) * 2 * Math.PI;
  return {
    cx: 50 + 40 * Math.sin(angle),
    cy: 50 - 40 * Math.cos(angle),
    r: 5 + (index / BALLS) * 5,
    opacity: 0.15 + (0.85 * (index + 1)) / BALLS,
  };
});

/**
 * A ring of eight balls: 40 on screens, 35 in lists, 20 in buttons. It turns by whole balls, so they light
 * up one after another and none moves.
 */
export function Spinner({ size = 40, color }: { size?: number; color?: ColorValue }) {
  const t = useText();
  const palette = usePalette();
  return (
    <View role="progressbar" aria-label={t('more__loading')} style={{ width: size, height: size }}>
      <Turning steps={BALLS} stepTime={120}>
        <Svg width={size} height={size} viewBox="0 0 100 100">
          {balls.map((ball) => (
            <Circle key={ball.opacity} {...ball} fill={color ?? palette.primary.main} />
          ))}
        </Svg>
      </Turning>
    </View>
  );
}
