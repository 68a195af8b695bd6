import { ContentBuilder } from './ContentBuilder.ts';

/** Writes the component classes, which are needed to check, test and edit the sources. */
export default async function writeClasses(): Promise<void> {
  const content = await ContentBuilder.open('dist');
  const problems = await content.readContentAndWriteClasses();
  await content.close();
  if (problems.length) throw new Error(problems.join('\n'));
}
