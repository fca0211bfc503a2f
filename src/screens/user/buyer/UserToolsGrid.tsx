import { ToolGrid } from '../tab/ToolGrid';
import { tools } from './tools';

/** The buyer's other tools. */
export const UserToolsGrid = () => <ToolGrid tools={tools} />;
