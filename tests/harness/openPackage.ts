import path from 'node:path';
import { cacheFolder } from '#build/cache';
import { Site } from '#build/site/Site';

/** The package as it is shipped. Its content is made when somebody asks the site for it. */
export async function openPackage(): Promise<Site> {
  const site = await Site.open(path.join(cacheFolder, 'tested'), { dev: false });
  for (const problem of await site.refresh()) console.error(problem);
  return site;
}
