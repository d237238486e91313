/*
 * Loads a page, ends its process by either of the two events, and checks that the web view gives
 * way to a button, which mounts one again with the same address.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { EmbeddedPage } from './EmbeddedPage';

test.each(['contentProcessDidTerminate', 'renderProcessGone'])(
  'a page that the system has ended (%s) can be opened anew',
  (event) => {
    render(<EmbeddedPage address="https://bank.example" title="Bank" />);
    const page = screen.UNSAFE_getByType('WebView' as never);
    fireEvent(page, 'loadEnd');
    fireEvent(page, event);
    expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull();
    fireEvent.press(screen.getByRole('button'));
    expect(screen.UNSAFE_getByType('WebView' as never).props.source.uri).toBe('https://bank.example');
  },
);
