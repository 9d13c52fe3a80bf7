import { type ComponentProps, createContext, type MouseEvent, useContext } from 'react';

/** The router's function to open a page, provided by the application. Without it, links reload the page. */
export const LinkNavigation = createContext<((path: string) => void) | undefined>(undefined);

/** "/path" is this application; "//host" and "/\host" are another host. */
const isInApp = (href: string) => /^\/(?![/\\])/.test(href);

/** The `<a>` of every link and of every control with an `href`. Paths of the application open without reloading the page. */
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
