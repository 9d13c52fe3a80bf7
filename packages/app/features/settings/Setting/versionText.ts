interface Build {
  releaseVersion: string;
  buildId: string;
  environment: string;
}

/** "1.4.4 (82d574)", followed by the environment unless it is production. */
export function versionText({ releaseVersion, buildId, environment }: Build) {
  const parts = [releaseVersion, buildId && `(${buildId.slice(0, 6)})`, environment !== 'production' && environment];
  return parts.filter(Boolean).join(' ');
}
