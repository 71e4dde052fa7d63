import { instanceToPlain, toDomain } from '@contracts/core/conversion';
import { NavigationAction } from '@contracts/core/navigation-action';
import { handleAction } from '@/navigation-action/handle-action';

const toAction = toDomain(NavigationAction);

/** Goes where an item leads. An action is completed on its way, and those of the store must stay as they came. */
export const openAction = (action: NavigationAction | undefined): Promise<void> =>
  handleAction(action && toAction(instanceToPlain(action)));
