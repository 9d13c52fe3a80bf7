/*
 * Wraps TutorialTemplate in a component that takes and passes no props.
 */
import { TutorialTemplate } from './TutorialTemplate';

export const TutorialContainer = () => <TutorialTemplate />;
