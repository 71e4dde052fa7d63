import { useNavigation } from '@react-navigation/native';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import type { ScreenNavigation } from '@/base/route-params';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';

/**
 * For pages whose data needs a login. If a link opens such a page for a guest, the list of benefits opens instead, which
 * offers the login.
 */
export function useListForGuests(): void {
  const navigation = useNavigation<ScreenNavigation>();
  usePageInstead(navigation, authenticator.currentAuthLevel === AuthLevel.L0, 'benefitsList');
}
