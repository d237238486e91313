import { anything, type Operator } from '../shared/http';

/** Foundations that take donations. */
export const FOUNDATIONS = [
  { id: 1, name: 'Fundacja Ciepły Dom' },
  { id: 2, name: 'Fundacja Cztery Łapy i Ogon' },
  { id: 3, name: 'Fundacja Zielony Brzeg' },
  { id: 4, name: 'Fundacja Mała Scena' },
];

export function donations({ service }: Operator) {
  service('donations').user('/category', anything, () => ({
    data: { data: [{ id: 1, name: 'Pomoc', foundations: FOUNDATIONS }], next_page_url: null },
  }));
}
