import { MainContainer } from './MainContainer';
import { SafeAreaContainer } from './SafeAreaContainer';
import { ServerErrorView } from './ServerErrorView';

export function ServerErrorPage({ useNextRouter = true }: { useNextRouter?: boolean }) {
  return (
    <SafeAreaContainer>
      <MainContainer>
        <ServerErrorView state={{ useNextRouter }} />
      </MainContainer>
    </SafeAreaContainer>
  );
}
