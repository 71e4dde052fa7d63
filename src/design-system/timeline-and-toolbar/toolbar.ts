import { ToolbarBase } from './toolbar-base';
import { ToolbarItem } from './toolbar-item';

export const Toolbar = { Base: ToolbarBase, Item: ToolbarItem };
