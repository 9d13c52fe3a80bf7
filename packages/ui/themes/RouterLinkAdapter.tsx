import type { ComponentProps } from 'react';
import { Link } from 'wouter';

/** One slash is this application; two, or a backslash behind the first, are another host. */
const isInApp = (href: string) => /^\/(?![/\\])/.test(href);

/** The anchor of every link and of every control with an `href`: inside the application it doesn't reload the page. */
export function RouterLinkAdapter(props: ComponentProps<'a'>) {
  const { href, target, download } = props;
  const opensHere = !target || target === '_self';
  if (href && isInApp(href) && opensHere && download === undefined) return <Link {...props} href={href} />;
  return <a {...props} />;
}
