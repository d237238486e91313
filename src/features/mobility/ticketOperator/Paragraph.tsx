/*
 * Text pieces for the ticket operator's pages: a paragraph in the page's colour, and links that
 * sit inside it. `Link` is a nested `Text`, not a button, so it wraps along with the words around
 * it.
 */
import type { ReactNode } from 'react';
import { TicketOperator } from '#/app/services/appConfig';
import { openAddress } from '#/app/services/openAddress';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';

export function Paragraph({ children }: { children: ReactNode }) {
  const { neutral } = usePalette();
  return <Text style={[font(14), { color: neutral.darkGray, marginBottom: 14 }]}>{children}</Text>;
}

/** Words within a paragraph that open an address. */
export function Link({ to, children }: { to: string; children: string }) {
  const look = useLinkText();
  return (
    <Text role="link" onPress={() => void openAddress(to)} style={look}>
      {children}
    </Text>
  );
}

/**
 * Takes both the address and the words from the configuration, so the pages that mention the site
 * agree.
 */
export const SiteLink = () => <Link to={TicketOperator.site}>{TicketOperator.siteName}</Link>;
