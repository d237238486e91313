/*
 * Draws a form card with a person's badge, two fields and a button, lying over a phone. The phone
 * is tilted 4 degrees one way and the card 4 degrees the other, and the card is painted later so
 * that it overlaps. Frames and badge follow the theme's palette, while two gradients with fixed
 * colours shade the phone's side and tint the fields.
 */
import { useId } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Svg } from '#/platform/drawing/svg';
import { usePalette } from '#/ui/theme';
import type { DrawingProps } from '../PathIcon';

export function VerifyActive(box: DrawingProps) {
  const { primary } = usePalette();
  // Keeps the gradient ids of several copies on one page apart; e is the phone's side and f the
  // tint of the fields.
  const id = useId();
  // Each tilt is set on a group, so the shapes inside use upright coordinates, and the gradients
  // turn with them. The translucent white areas come last in their groups, so they lighten what is
  // already there. Their right-hand corners repeat the radius of the shape below, 24 for the
  // screen and 20 for the card, and must change with it.
  return (
    <Svg width={356} height={491} viewBox="0 0 356 491" fill="none" {...box}>
      <Defs>
        <LinearGradient id={`${id}e`} x1="90" y1="0" x2="350" y2="0" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#444B8C" />
          <Stop offset="1" stopColor="#26264F" />
        </LinearGradient>
        <LinearGradient id={`${id}f`} x1="45" y1="0" x2="215" y2="0" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#F36F56" />
          <Stop offset="1" stopColor="#FFC444" />
        </LinearGradient>
      </Defs>
      <G transform="rotate(4 225 245)">
        <Rect x="112" y="18" width="234" height="462" rx="34" fill={`url(#${id}e)`} />
        <Rect x="104" y="12" width="234" height="460" rx="34" fill={primary.main} />
        <Rect x="116" y="24" width="210" height="436" rx="24" fill="#D8DEE8" />
        <Circle cx="221" cy="38" r="5" fill="white" />
        <Path d="M262 24h40a24 24 0 0124 24v388a24 24 0 01-24 24h-92z" fill="white" opacity="0.2" />
      </G>
      <G transform="rotate(-4 130 245)">
        <Rect x="26" y="110" width="224" height="290" rx="20" fill="#000" opacity="0.9" />
        <Rect x="16" y="100" width="224" height="290" rx="20" fill={primary.main} />
        <Circle cx="142" cy="158" r="36" fill={primary.secondary} />
        <Circle cx="142" cy="148" r="12" fill="white" />
        <Path d="M119 176a23.5 23.5 0 0146 0 36 36 0 01-46 0z" fill="white" />
        {[216, 264].map((y) => (
          <G key={y}>
            <Rect x="42" y={y} width="172" height="34" rx="8" fill="white" />
            <Rect x="42" y={y} width="172" height="34" rx="8" fill={`url(#${id}f)`} opacity="0.1" />
          </G>
        ))}
        <Rect x="42" y="328" width="104" height="36" rx="18" fill={primary.secondary} />
        <Path d="M176 100h44a20 20 0 0120 20v250a20 20 0 01-20 20H96z" fill="white" opacity="0.4" />
      </G>
    </Svg>
  );
}
