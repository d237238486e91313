import { createElement } from 'react';
import type * as native from 'react-native-svg';

/** The browser draws vectors itself, which spares the first load a library. */
const element = (name: string) => name as any;

/** What a drawing means stands beside it or is the name of its button: screen readers pass it over. */
export const Svg = ((props: object) =>
  createElement('svg', { 'aria-hidden': true, ...props })) as unknown as typeof native.Svg;
export const Path: typeof native.Path = element('path');
export const G: typeof native.G = element('g');
export const Circle: typeof native.Circle = element('circle');
export const Ellipse: typeof native.Ellipse = element('ellipse');
export const Rect: typeof native.Rect = element('rect');
export const SvgText: typeof native.Text = element('text');
export const Defs: typeof native.Defs = element('defs');
export const ClipPath: typeof native.ClipPath = element('clipPath');
export const LinearGradient: typeof native.LinearGradient = element('linearGradient');
export const Stop: typeof native.Stop = element('stop');
