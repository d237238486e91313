import { useState } from 'react';
import { later } from '../later';
import { useScreenProps } from '../services/screenProps';

const GestureLegend = later(() => import('./GestureLegend'));

/** The legend is fetched when gesture mode is first switched on, and stays then, so that it can fade out. */
export function GestureLegendModal() {
  const isOn = useScreenProps((props) => props.gestureMode);
  const [wasOn, setWasOn] = useState(false);
  if (isOn && !wasOn) setWasOn(true);
  return wasOn && <GestureLegend />;
}
