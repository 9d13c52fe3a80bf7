import { type ComponentProps, createContext, type MouseEvent, useContext } from 'react';

/** The application's own way to a page, which doesn't load everything anew. */
export const LinkNavigation = createContext<((path: string) => void) | undefined>(undefined);

/** One slash is this application; two, or a backslash behind the first, are another host. */
const isInApp = (href: string) => /^\/(?![/\\])/.test(href);

/** The anchor of every link and of every control with an `href`: inside the application it doesn't reload the page. */
export function RouterLinkAdapter(props: ComponentProps<'a'>) {
  const { href, target, download, onClick } = props;
  const navigate = useContext(LinkNavigation);
  const opensHere = !target || target === '_self';
  if (!navigate || !href || !isInApp(href) || !opensHere || download !== undefined) return <a {...props} />;

  const follow = (event: MouseEvent<HTMLAnchorElement>) => {
    // With one of these, the browser opens another tab or window, or saves the page.
    if (event.ctrlKey || event.metaKey || event.altKey || event.shiftKey) return;
    onClick?.(event);
    if (event.defaultPrevented) return;
    event.preventDefault();
    navigate(href);
  };
  return <a {...{ ...props, onClick: follow }} />;
}
