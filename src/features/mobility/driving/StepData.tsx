import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { Loaded } from '#/ui/Loaded';

/** `Loaded` within a step of a wizard, which has no height of its own for the spinner. */
export function StepData<Data>(props: ComponentProps<typeof Loaded<Data>>) {
  return (
    <View style={{ minHeight: 120 }}>
      <Loaded {...props} />
    </View>
  );
}
