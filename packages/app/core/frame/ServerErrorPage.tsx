import { SafeAreaContainer } from './SafeAreaContainer';
import { ServerErrorView } from './ServerErrorView';

export function ServerErrorPage({ useNextRouter = true }: { useNextRouter?: boolean }) {
  return (
    <SafeAreaContainer>
      <ServerErrorView state={{ useNextRouter }} />
    </SafeAreaContainer>
  );
}
