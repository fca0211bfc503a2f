import { ToolGrid } from '../tab/ToolGrid';
import { tools } from './tools';

/** Whatever else a buyer needs. */
export const UserToolsGrid = () => <ToolGrid tools={tools} />;
