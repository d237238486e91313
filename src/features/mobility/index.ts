export { TicketsAtHand } from './atHand/TicketsAtHand';
