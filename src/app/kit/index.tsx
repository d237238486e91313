/*
 * Shows the kit: a list of pages, or one page under a bar that leads back to the list and switches
 * the theme. The pages are gathered from the `pages` folder, and the address can choose the first
 * page, the language and the theme. A page may call `openApp`, after which `KitRoot` renders the
 * whole app instead, with no way back to the kit.
 */
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { setLanguage } from '#/i18n';
import { Layer } from '#/ui/layer/Layer';
import { PhoneFrame } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { App } from '../App';
import { useFaces } from '../useFaces';

const files = require.context('./pages', false, /\.tsx$/);
/**
 * The file name without `./` and `.tsx` is the page's name: `./buttons.tsx` opens with
 * `?kit=buttons`. Each file must have its component as the default export.
 */
const pages: Record<string, ComponentType<KitPageProps>> = Object.fromEntries(
  files.keys().map((file) => [file.replace(/^\.\/|\.tsx$/g, ''), files(file).default]),
);

export interface KitPageProps {
  /** Puts the whole app in the place of the kit, with something of the page's own over it if wanted. */
  openApp: (over?: ReactNode) => void;
}

/**
 * Where there is no `location`, this is empty and the defaults below apply. It is read once, so
 * later presses don't change the address.
 */
const start = new URLSearchParams(globalThis.location?.search);

/**
 * Every shared component in all its states: one file a group in `pages/`. `?kit=buttons&theme=dark&lang=pl`
 * opens one of them.
 */
export function KitRoot() {
  const [name, setName] = useState(start.get('kit') ?? '');
  const [app, setApp] = useState<{ over?: ReactNode }>();
  const theme = useScreenProps((props) => props.theme);
  const palette = usePalette();
  const hasFaces = useFaces();
  // Runs once, so the theme from the address doesn't undo what the button in the bar chooses
  // later.
  useEffect(() => {
    void setLanguage(start.get('lang') ?? 'en');
    screenProps().changeTheme(start.get('theme') === 'dark' ? 'dark' : 'default', false);
  }, []);
  // Must stay below the hooks, which have to run in the same order at each render.
  if (app)
    return (
      <>
        <App />
        {app.over}
      </>
    );
  // Nothing is found for an empty or unknown name, and the list of pages shows instead.
  const Page = pages[name];
  const link = [font(16), { color: palette.neutral.darkGray, paddingVertical: 12 }];
  return (
    <PhoneFrame>
      <Layer>
        <View style={{ flex: 1, backgroundColor: palette.background.main }}>
          <View style={{ flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 }}>
            <Pressable role="button" onPress={() => setName('')}>
              <Text style={link}>{Page ? `‹ ${name}` : 'Kit'}</Text>
            </Pressable>
            <Pressable
              role="button"
              onPress={() => screenProps().changeTheme(theme === 'dark' ? 'default' : 'dark', false)}
            >
              <Text style={link}>{theme === 'dark' ? 'Light' : 'Dark'}</Text>
            </Pressable>
          </View>
          {hasFaces && (
            <ScrollView contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 40 }}>
              {Page ? (
                <Page openApp={(over) => setApp({ over })} />
              ) : (
                Object.keys(pages).map((page) => (
                  <Pressable key={page} role="link" onPress={() => setName(page)}>
                    <Text style={link}>{page}</Text>
                  </Pressable>
                ))
              )}
            </ScrollView>
          )}
        </View>
      </Layer>
    </PhoneFrame>
  );
}
