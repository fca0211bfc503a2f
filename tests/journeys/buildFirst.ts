import type { TestProject } from 'vitest/node';
import { buildWeb } from '../../scripts/lib/webBuild.mjs';

/** Before the first journey, and while they are watched before each new run: none walks through an app of yesterday. */
export const setup = async (project: TestProject): Promise<void> => {
  await buildWeb();
  project.onTestsRerun(buildWeb);
};
