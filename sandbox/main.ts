export { Sandbox } from './Sandbox';
export { scenarioNames } from './scenarios/index';
export { serve } from './server';
