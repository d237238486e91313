/*
 * Shows what the user's referrals have brought, one row with help for each kind in the report. The
 * rows are fetched by Loaded and turned by reportLines into translation keys and values, which are
 * translated here. The header stands outside Loaded, so it slides in without waiting for the
 * report.
 */
import { Animated } from 'react-native';
import { useText } from '#/i18n';
import { ImageLabelHeader } from '#/ui/blocks/ImageLabelHeader';
import { StatRowWithHelp } from '#/ui/blocks/StatRowWithHelp';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { useEntrance } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { reportLines } from './programme';
import { fetchReport } from './requests';

export function AffiliateInfoScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const helpStyle = [font(15), { textAlign: 'center', padding: 10, color: neutral.darkGray } as const];
  const entrance = useEntrance({ x: -100 }, 1_000);
  // The type serves as the key, so the report must hold each kind once. A kind without words gets
  // an empty label and no help, but its value is still shown.
  return (
    <>
      <Animated.View style={[{ marginVertical: 10 }, entrance]}>
        <ImageLabelHeader imageName="envelope" label={t('affiliate__title__mine')} />
      </Animated.View>
      <Loaded load={fetchReport} waiting={<ListIndicator />}>
        {(rows) =>
          reportLines(rows).map(({ type, label, help, value }) => (
            <StatRowWithHelp
              key={type}
              leftCol={label ? t(label) : ''}
              rightCol={value}
              content={help && <Text style={helpStyle}>{t(help)}</Text>}
            />
          ))
        }
      </Loaded>
    </>
  );
}
