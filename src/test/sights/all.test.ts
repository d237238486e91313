/*
 * Compares the screens named in the features' `screens.ts` with those where sights end, by way of
 * the navigation tables, and fails with the names left over.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { tables } from '#/app/services/navigation/tables';
import { allSights } from './all';

const FEATURES = join(__dirname, '../../features');

/** Every visit passes it, and none can stay there. */
const PASSED = ['IntroduceScreen'];

test('every screen has a sight', () => {
  // A sight counts for the route where it ends, not for one it passes through.
  const reached = new Set<string>(allSights.map(({ route, leadsTo }) => leadsTo ?? route));
  const seen = Object.values(tables)
    .flatMap(({ routes }) => Object.entries<{ screen?: string }>(routes))
    .flatMap(([name, { screen }]) => (reached.has(name) ? [screen] : []));
  const built = readdirSync(FEATURES).flatMap(
    (feature) => readFileSync(join(FEATURES, feature, 'screens.ts'), 'utf8').match(/\w+Screen(?=:)/g) ?? [],
  );
  // If the pattern matched nothing, the next check would pass on an empty list.
  expect(built).toContain('MemberHomeScreen');
  expect(built.filter((screen) => ![...seen, ...PASSED].includes(screen))).toEqual([]);
});
