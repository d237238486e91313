import { routePrefix } from '#/app/services/navigation';

/**
 * The prefix of the routes that add and show attachments beside an operation's preview. That of the transfers tab
 * has none, but the routes without one belong to the bills, where the way back would lead to the inbox.
 */
export const attachmentPrefix = (previewRoute: string) => routePrefix(previewRoute) || 'AnyTransfer_';
