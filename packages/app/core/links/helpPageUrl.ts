import { EnvironmentConfig, type EnvironmentRecord } from '../config/EnvironmentConfig';

/** The tenant's help page on a topic, or its help centre. */
export const helpPageUrl = (topic: keyof EnvironmentRecord['helpPages']) =>
  EnvironmentConfig.helpPages[topic] || EnvironmentConfig.helpUrl;
