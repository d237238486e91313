import type { ReactNode } from 'react';
import type { FeatureConfigs } from '#/app/services/featureConfigs';
import { useScreenProps } from '#/app/services/screenProps';
import { loadConfig } from '#/features/home';
import { Loaded } from '#/ui/Loaded';

/** An answer with the record in it takes the waiting page away; any other is a failure. */
const ask = () => loadConfig().then(() => undefined);

/** For screens that a push or a link may open before their part of the configuration is there. */
export function WithConfig<Name extends keyof FeatureConfigs>({
  name,
  children,
}: {
  name: Name;
  children: (config: NonNullable<FeatureConfigs[Name]>) => ReactNode;
}) {
  const config = useScreenProps((props: FeatureConfigs) => props[name]);
  return config ? children(config) : <Loaded load={ask}>{() => null}</Loaded>;
}
