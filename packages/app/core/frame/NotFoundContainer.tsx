import { NotFoundView } from './NotFoundView';
import { SafeAreaContainer } from './SafeAreaContainer';

export function NotFoundContainer({ useNextRouter = true }: { useNextRouter?: boolean }) {
  return (
    <SafeAreaContainer>
      <NotFoundView state={{ useNextRouter }} />
    </SafeAreaContainer>
  );
}
