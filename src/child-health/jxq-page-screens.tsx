import { isRecord } from '@/base/unknown-values';
import { EserviceContentId } from '@/digital-service/eservice-ids';
import { constructEServiceScreenNameId } from '@/digital-service/screen-names';
import { SECONDARY_GROUND } from '@/navigation/helpers/navigation-helpers';
import type { ScreenInNavigator, ScreenMap } from '@/navigation/helpers/screen-map';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { AppointmentsPage } from './appointments-page';
import { ImmunisationPage } from './immunisation-page';

/** The page has the name of the service that has opened it. */
function displayEServiceNavbar({ route: { params } }: ScreenInNavigator) {
  const title = isRecord(params) && typeof params.title === 'string' ? params.title : '';
  return { headerTitle: () => <NavBarTitle title={title} />, ...SECONDARY_GROUND };
}

export const jxqPageScreens = {
  jxqAppointments: {
    get component() {
      return AppointmentsPage;
    },
    setScreenName: () => `appointmentsPage${constructEServiceScreenNameId(EserviceContentId.service29)}`,
    options: displayEServiceNavbar,
  },
  jxqImmunisation: {
    get component() {
      return ImmunisationPage;
    },
    setScreenName: () => `immunisationPage${constructEServiceScreenNameId(EserviceContentId.service28)}`,
    options: displayEServiceNavbar,
  },
} satisfies ScreenMap;
