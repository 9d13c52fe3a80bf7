import { ServerErrorPage } from './ServerErrorPage';

/** The page at "/500", where no router runs that a link could use. */
export const StaticServerErrorPage = () => <ServerErrorPage useNextRouter={false} />;
