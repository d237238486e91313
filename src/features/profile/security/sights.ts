/*
 * Describes states of the three screens for changing a number, an address and a PIN, as values
 * typed, buttons pressed and a text that appears. The PIN 1111 gets past the phone's own checks,
 * being four digits, repeated and other than 1234, so it is the request that is refused.
 */
import type { Sights } from '#/test/sights';

const pins = (pin: string, newPin: string) => [
  { type: pin, into: 'PIN' },
  { type: newPin, into: 'New PIN' },
  { type: newPin, into: 'Repeat your new PIN' },
];

export const sights: Sights = {
  'new number': {
    route: 'ProfilePhoneChange',
    steps: [
      { type: '600700800', into: 'Enter your new phone number' },
      { type: '600700800', into: 'Repeat your new phone number' },
    ],
    shows: 'Code from the SMS',
  },
  'new address': {
    route: 'ProfileEmailChange',
    steps: [
      { type: 'ania@example.com', into: 'New email address' },
      { type: 'ania@example.com', into: 'Repeat your email address' },
      { press: 'Send the code by email' },
    ],
    shows: "We've sent a code",
  },
  'new PIN': { route: 'ProfilePinChange', steps: pins('1234', '0852') },
  'too simple a PIN': {
    route: 'ProfilePinChange',
    steps: [...pins('1234', '1111'), { press: 'Save' }],
    refused: '/pin/update',
    shows: 'too simple',
  },
};
