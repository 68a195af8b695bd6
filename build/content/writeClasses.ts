import { ContentBuilder } from './ContentBuilder.ts';

/** Writes the classes of all components. Whoever checks, tests or edits the sources relies on them. */
export default async function writeClasses(): Promise<void> {
  const content = await ContentBuilder.open('dist');
  const problems = await content.readDescriptions();
  await content.close();
  if (problems.length) throw new Error(problems.join('\n'));
}
