import { Content } from './content/Content.ts';

// Writes the classes of all components, so that an editor knows every name.
const content = await Content.open('dist');
const problems = await content.survey();
await content.close();
for (const problem of problems) console.error(problem);
if (problems.length) process.exitCode = 1;
