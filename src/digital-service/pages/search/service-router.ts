import { EServiceStatus } from '@contracts/content/content-records';
import { handleAction } from '@/navigation-action/handle-action';
import { AsyncAction } from '@/shared/requests/async-action';
import { getServiceCatalog } from '../../directory-client';
import { getServiceByContentId } from '../../eservice-ids';
import { DigitalServiceNavigator } from '../../service-listing';

/** Opens the list of a group, and scrolls to the service. */
export const navigateToDigitalServiceListing = (groupId: string, groupName: string, serviceUuid?: string) =>
  DigitalServiceNavigator.digitalServiceListingPage(groupId, groupName, serviceUuid);

/** Returns a function that opens the service, or its group if the service is hidden or under maintenance. */
async function lookUp(contentId: string): Promise<() => Promise<void>> {
  const { id, currentStatus, action, eserviceGroupId } = await getServiceByContentId(contentId);
  if (currentStatus === EServiceStatus.SHOW) return () => handleAction(action);

  const { eserviceGroups } = await getServiceCatalog();
  const [group, ...others] = eserviceGroups.filter((it) => it.id === eserviceGroupId);
  if (others.length > 0) throw new Error(`Retrieved more than 1 group from group ID ${eserviceGroupId}`);
  return async () => {
    if (group) await navigateToDigitalServiceListing(group.id, group.name, id);
  };
}

/** Opens a service, unless the user has left the page during the look-up. A failed look-up opens an error page. */
export async function digitalServiceRouter(contentId: string): Promise<void> {
  const open = await AsyncAction.create(() => lookUp(contentId))
    .options({ opensPage: true })
    .useCommonErrorHandler()
    .execute();
  await open?.();
}
