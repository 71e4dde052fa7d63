import { EServiceStatus } from '@contracts/content/content-records';
import { handleAction } from '@/navigation-action/handle-action';
import { getServiceCatalog } from '../../directory-client';
import { getServiceByContentId } from '../../eservice-ids';
import { DigitalServiceNavigator } from '../../service-listing';

/**
 * Returns a function that opens a service. If the service is hidden or under maintenance, the function opens the list
 * of its group instead, and scrolls to the service. The caller decides whether to open it, since the user may have left
 * the page meanwhile.
 */
export async function digitalServiceRouter(contentId: string): Promise<() => Promise<void>> {
  const { id, currentStatus, action, eserviceGroupId } = await getServiceByContentId(contentId);
  if (currentStatus === EServiceStatus.SHOW) return () => handleAction(action);

  const { eserviceGroups } = await getServiceCatalog();
  const [group, ...others] = eserviceGroups.filter((it) => it.id === eserviceGroupId);
  if (others.length > 0) throw new Error(`Retrieved more than 1 group from group ID ${eserviceGroupId}`);
  return async () => {
    if (group) await DigitalServiceNavigator.digitalServiceListingPage(group.id, group.name, id);
  };
}
