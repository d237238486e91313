/*
 * Draws each point of a manual as a box with its label and steps.
 */
import { ScrollView } from 'react-native';
import { PointsBox } from '#/ui/cards/PointsBox';
import { HELP_ROOM } from '#/ui/insets';
import type { ManualPoint } from './manual';

/** How a gift card is used. */
export default function EntertainmentManualScreen({ pointData = [] }: { pointData?: ManualPoint[] }) {
  // Labels may repeat or be missing, so the key puts the place before the label to stay unique.
  return (
    <ScrollView tabIndex={0} contentContainerStyle={{ gap: 10, padding: 20, paddingBottom: HELP_ROOM }}>
      {pointData.map(({ label, stepsData }, place) => (
        <PointsBox key={`${place} ${label}`} label={label} data={stepsData} style={{ marginTop: 0 }} />
      ))}
    </ScrollView>
  );
}
