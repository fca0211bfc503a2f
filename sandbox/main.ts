export { Sandbox } from './Sandbox';
export { scenarioNames } from './scenarios/index';
export { serve } from './server';
export { allStalls } from './world/stalls/stalls';
