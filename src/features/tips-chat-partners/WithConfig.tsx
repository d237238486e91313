import { type ReactNode, useCallback } from 'react';
import type { FeatureConfigs } from '#/app/services/featureConfigs';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { loadConfig } from '#/features/home';
import { Loaded } from '#/ui/Loaded';

/** For screens that a push or a link may open before their part of the configuration is there. */
export function WithConfig<Name extends keyof FeatureConfigs>({
  name,
  children,
}: {
  name: Name;
  children: (config: NonNullable<FeatureConfigs[Name]>) => ReactNode;
}) {
  const config = useScreenProps((props: FeatureConfigs) => props[name]);
  const load = useCallback(async () => {
    await loadConfig();
    return screenProps()[name] ?? undefined;
  }, [name]);
  return config ? children(config) : <Loaded load={load}>{children}</Loaded>;
}
