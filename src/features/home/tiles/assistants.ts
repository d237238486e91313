/*
 * Keeps the list of assistants and derives from the number of each its texts, module, route and
 * tracking names. A new number therefore needs matching names in all those places. Opening one
 * records the press twice, for the funnel and as an action, and then navigates.
 */
import { navigate } from '#/app/services/navigation';
import type { Module } from '#/app/services/screenProps';
import { ACTION_NAMES, FunnelTracking, recordAction } from '#/app/services/userActions';
import type { TextKey } from '#/i18n';
import type { IconName } from '#/ui/artwork/SvgIcon';

export interface Assistant {
  number: 1 | 2 | 3 | 4 | 5 | 6 | 7;
  tileColor: string;
  svgName: IconName;
}

const assistants: Assistant[] = [
  { number: 1, tileColor: '#FFBE04', svgName: 'chatAI1' },
  { number: 2, tileColor: '#B3B3FF', svgName: 'chatAI2' },
  { number: 3, tileColor: '#FF647C', svgName: 'chatAI3' },
  { number: 4, tileColor: '#4BB5F7', svgName: 'chatAI4' },
  { number: 5, tileColor: '#F49B6B', svgName: 'chatAI5' },
  { number: 6, tileColor: '#42D18E', svgName: 'chatAI6' },
  // It shares the picture of the sixth.
  { number: 7, tileColor: '#F6B42E', svgName: 'chatAI6' },
];

/** The assistants of the full wallet, and those of the users who came by a social login. */
export const walletAssistants = assistants.slice(0, 6);
/**
 * Numbers 4 to 7, so 4, 5 and 6 are in both lists. Both are cut by position: the order of the
 * array matters.
 */
export const socialAssistants = assistants.slice(3);

/**
 * The cast means that the type check won't notice a missing translation.
 */
export const assistantLabel = ({ number }: Assistant) => `chat_ai_${number}_label` as TextKey;
export const assistantText = ({ number }: Assistant) => `chat_ai_${number}_desc` as TextKey;
export const assistantModule = ({ number }: Assistant): Module => `chat_ai_${number}`;

/**
 * Number 2, for example, is recorded as ChatAI_2Click and opens ChatAI_2.
 */
export function openAssistant({ number }: Assistant): void {
  const route = `ChatAI_${number}` as const;
  FunnelTracking.recordFunnel({ name: `zelvora_chat_ai_${number}`, step: 'click_chat' });
  recordAction(ACTION_NAMES.MENU_MAIN, `${route}Click`);
  navigate(route);
}
