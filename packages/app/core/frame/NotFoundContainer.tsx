/*
 * Puts the not-found message inside the safe area and main container; the router leads home unless
 * the caller passes false.
 */
import { MainContainer } from './MainContainer';
import { NotFoundView } from './NotFoundView';
import { SafeAreaContainer } from './SafeAreaContainer';

export function NotFoundContainer({ useNextRouter = true }: { useNextRouter?: boolean }) {
  return (
    <SafeAreaContainer>
      <MainContainer>
        <NotFoundView state={{ useNextRouter }} />
      </MainContainer>
    </SafeAreaContainer>
  );
}
