/*
 * Shows one introductory page for each configured image, then opens the page that was stored for
 * after the login, or the global home. The index in `page` picks the visible step. A step's button
 * moves it on by one, while the last step's button and every skip run the same finishing action:
 * of three images, index 2 finishes. Without images that action runs on mounting.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { useHeadingFocus } from '~/core/router/useHeadingFocus';
import { useRouter } from '~/core/router/useRouter';
import { getRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { TabPanels } from '~/core/widgets/TabPanels';
import { useTranslator } from '~/locales/useTranslator';
import { TutorialStep } from './TutorialStep';

const { tutorials } = EnvironmentConfig;

/** A few introductory pages for newcomers, who then go on to the page that they wanted to see. */
export function TutorialTemplate() {
  const { t } = useTranslator();
  const { router, routerPages, routerNames } = useRouter();
  const [page, setPage] = useState(0);
  useHeadingFocus(page);

  // The stored path counts only if `safeRedirectTarget` returns something for it; null or
  // undefined leads to the global home.
  const findNext = async () => safeRedirectTarget((await getRedirectAfterLogin()).value) ?? routerPages.GlobalHome;
  const [finish] = useAsyncAction(async () => router.returnTo(await findNext()));

  // An effect event sees the current `finish`, so the effect below can keep its empty dependency
  // list and not run again on later renders.
  const skipAll = useEffectEvent(() => void finish());
  useEffect(() => {
    if (tutorials.length === 0) skipAll();
  }, []);

  return (
    <SafeAreaContainer>
      <PageMeta title={routerNames.Tutorial} />
      <BaseLayout isFullScreen>
        <TabPanels value={page}>
          {tutorials.map((uri, index) => (
            <TutorialStep
              key={uri}
              image={{ uri }}
              title={t([`tutorialTitle${index}`])}
              caption={t([`tutorialCaption${index}`])}
              currentStep={index}
              stepLength={tutorials.length}
              onNextStep={() => (index < tutorials.length - 1 ? setPage(index + 1) : finish())}
              onSkip={finish}
            />
          ))}
        </TabPanels>
      </BaseLayout>
    </SafeAreaContainer>
  );
}

export const TutorialContainer = () => <TutorialTemplate />;
