import { EnvironmentConfig } from '../config/EnvironmentConfig';

const pages: Record<string, string | undefined> = EnvironmentConfig.helpPages;

/** The tenant's help page on a topic, or its help centre. */
export const helpPageUrl = (topic: string) => pages[topic] || EnvironmentConfig.helpUrl;
