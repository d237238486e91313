/*
 * Leads out of the app to other sites: round buttons search them for the game, and a list below
 * opens the product's own videos. The addresses come from `facts`, and `openAddress` opens them.
 */
import { StyleSheet, View } from 'react-native';
import { openAddress } from '#/app/services/openAddress';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useLinkText } from '#/ui/theme';
import type { GameProduct } from '../requests';
import { searchesFor, videoAddress } from './facts';

/**
 * `site` is at once the key, the spoken label and the name under which `searchesFor` returns the
 * address, so a new site needs an entry in both places. `as const` lets TypeScript check that they
 * match.
 */
const SITES = [
  { site: 'YouTube', icon: 'play', color: '#FF0000' },
  { site: 'Google', icon: 'webSearch', color: '#4285F4' },
  { site: 'Twitch', icon: 'live', color: '#9146FF' },
] as const;

/** Round buttons that look the game up on other sites. */
export function ProductLinkButtons({ product }: { product: GameProduct }) {
  const addresses = searchesFor(product);
  return (
    <View style={styles.row}>
      {SITES.map(({ site, icon, color }) => (
        <Press
          key={site}
          role="link"
          aria-label={site}
          onPress={() => openAddress(addresses[site])}
          style={styles.target}
        >
          <View style={[styles.circle, { backgroundColor: color }]}>
            <SvgIcon name={icon} size={20} color="white" />
          </View>
        </Press>
      ))}
    </View>
  );
}

/**
 * Without videos the heading goes as well, so no empty section is left on the page.
 */
export function Videos({ product: { videos } }: { product: GameProduct }) {
  const link = useLinkText();
  if (!videos?.length) return null;
  return (
    <View>
      <SectionLabel label="Media" labelStyle={font(15, 'semiBold')} />
      {videos.map(({ video_id, name }) => (
        <Press
          key={video_id}
          role="link"
          onPress={() => openAddress(videoAddress(video_id))}
          style={styles.video}
        >
          <Text style={[font(15), link]}>{name}</Text>
        </Press>
      ))}
    </View>
  );
}

/**
 * A button takes touches on 44 by 44, though its circle measures 35. The circle stands at the
 * start of that area, which leaves 9 between neighbours without a gap in the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  target: { width: 44, height: 44, justifyContent: 'center' },
  circle: { width: 35, height: 35, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  video: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start', paddingStart: 10 },
});
