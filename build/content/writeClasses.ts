import { Content } from './Content.ts';

/** Writes the classes of all components. Whoever checks, tests or edits the sources relies on them. */
export default async function writeClasses(): Promise<void> {
  const content = await Content.open('dist');
  const problems = await content.survey();
  await content.close();
  if (problems.length) throw new Error(problems.join('\n'));
}
