/*
 * Shows pictures drawn by the operator's server: one that can be zoomed, one meant not to come,
 * and a row of samples in several shapes. Each address is built from a file name with its query.
 */
import { Image, View } from 'react-native';
import { operatorOrigin } from '#/platform/outside/operatorOrigin';
import { ZoomablePicture } from '#/ui/zoom/ZoomablePicture';
import { Case } from '../Case';

/**
 * The name goes in as it is, so a query must already be encoded, as in Lot+balonem.
 */
const drawn = (name: string) => `${operatorOrigin}/operator/pictures/${name}`;

/**
 * Each pair is a name and the width to show it at, beside a fixed height of 120. The names also
 * serve as React keys, so they must differ. Without "as const" the width would be typed as string
 * or number.
 */
const SAMPLES = [
  ['mdiCoffee.png?shape=card&title=Kawiarnia+Ziarenko', 190],
  ['mdiRocketLaunch.png?shape=cover&title=Gwiezdny+Szlak', 90],
  ['mdiPaw.png?shape=wide', 213],
  ['mdiShoeSneaker.png?shape=logo', 120],
] as const;

export default function Pictures() {
  return (
    <>
      <Case title="ZoomablePicture">
        <View style={{ height: 300 }}>
          <ZoomablePicture uri={drawn('mdiAirballoon.png?title=Lot+balonem')} label="A balloon" />
        </View>
      </Case>
      <Case title="One that doesn't come">
        <View style={{ height: 60 }}>
          <ZoomablePicture uri={drawn('none.png')} label="Nothing" />
        </View>
      </Case>
      <Case title="What the stand-in draws">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {SAMPLES.map(([name, width]) => (
            <Image
              key={name}
              aria-hidden
              source={{ uri: drawn(name) }}
              style={{ width, height: 120, borderRadius: 8 }}
            />
          ))}
        </View>
      </Case>
    </>
  );
}
