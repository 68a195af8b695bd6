import type { TestProject } from 'vitest/node';
import { testPackageFolder } from '#build/cache';
import { serve } from '#build/serve';

declare module 'vitest' {
  interface ProvidedContext {
    /** The address of the built package. */
    site: string;
  }
}

/** The strictest policy that careful operators send with a page. */
const STRICT = "default-src 'self'";

/** Serves the built package to all roads. */
export default async function serveSite({ provide }: TestProject): Promise<() => Promise<void>> {
  const server = await serve(testPackageFolder, {
    answer: (_, response) => {
      response.setHeader('content-security-policy', STRICT);
      return false;
    },
  });
  provide('site', server.url);
  return () => server.close();
}
