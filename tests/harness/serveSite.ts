import type { TestProject } from 'vitest/node';
import { testPackageFolder } from '#build/cache';
import { serve } from '#build/serve';

declare module 'vitest' {
  interface ProvidedContext {
    /** URL of the built package. */
    site: string;
  }
}

/** The strictest policy that a website is likely to use for the package. */
const SECURITY_POLICY = "default-src 'self'";

/** Serves the built package for all browser tests. */
export default async function serveSite({ provide }: TestProject): Promise<() => Promise<void>> {
  const server = await serve(testPackageFolder, {
    handleRequest: (_, response) => {
      response.setHeader('content-security-policy', SECURITY_POLICY);
      return false;
    },
  });
  provide('site', server.url);
  return () => server.close();
}
