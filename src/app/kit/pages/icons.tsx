/*
 * Draws a labelled grid of the glyphs and another of the SVG drawings. Both grids walk the keys of
 * their source maps, so an entry added to a map shows up here without a change.
 */
import { View } from 'react-native';
import { drawings } from '#/ui/artwork/drawings';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { glyphPaths } from '#/ui/artwork/glyphPaths';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

export default function Icons() {
  const palette = usePalette();
  // Without as const, 'center' would widen to string and no longer fit the style type. The fixed
  // width lines the cells up in columns when the row wraps.
  const cell = { width: 84, alignItems: 'center', marginBottom: 12 } as const;
  const label = [font(10), { color: palette.neutral.infoGray }];
  // Object.keys returns plain strings, hence the cast to GlyphName for the first grid.
  return (
    <>
      <Case title="Glyph">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
          {(Object.keys(glyphPaths) as GlyphName[]).map((name) => (
            <View key={name} style={cell}>
              <Glyph name={name} />
              <Text style={label}>{name}</Text>
            </View>
          ))}
        </View>
      </Case>
      <Case title="SvgIcon">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
          {Object.keys(drawings).map((name) => (
            <View key={name} style={cell}>
              <SvgIcon name={name} size={36} color={palette.neutral.darkGray} />
              <Text numberOfLines={1} style={label}>
                {name}
              </Text>
            </View>
          ))}
        </View>
      </Case>
    </>
  );
}
