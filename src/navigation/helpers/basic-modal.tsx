import type { StackNavigationOptions } from '@react-navigation/stack';
import { cloneElement, isValidElement, type ReactElement, useLayoutEffect } from 'react';
import type { RouteScreenProps } from '@/base/route-params';
import { FocusAwareStatusBar } from './focus-aware-status-bar';
import { MASTHEAD_STYLE } from './navigation-helpers';
import type { ScreenMap } from './screen-map';

type HeaderParts = Pick<StackNavigationOptions, 'headerLeft' | 'headerTitle' | 'headerRight'>;

export interface BasicModalParams extends HeaderParts {
  /** Gets the `navigation` of the modal's screen as a prop. */
  modalContents: ReactElement<{ navigation?: unknown }>;
  /** Replaces the whole standard header. */
  headerComponent?: StackNavigationOptions['header'];
  screenName?: string;
}

declare module '@/base/route-params' {
  interface RouteParams {
    basicModal: BasicModalParams;
    basicModalWithMasthead: BasicModalParams;
    basicModalNoHeader: BasicModalParams;
  }
}

/** Leaves out missing parts: an option that is undefined would remove the standard one. */
const headerOptions = ({ headerComponent, headerLeft, headerTitle, headerRight }: Partial<BasicModalParams>) => ({
  ...(headerComponent && { header: headerComponent }),
  ...(headerLeft && { headerLeft }),
  ...(headerTitle && { headerTitle }),
  ...(headerRight && { headerRight }),
});

export function BasicModal({ navigation, route: { params } }: RouteScreenProps<'basicModal'>) {
  // A link can open this route, but can't contain any contents.
  const contents = isValidElement(params?.modalContents) ? params.modalContents : undefined;
  useLayoutEffect(() => {
    if (contents) navigation.setOptions(headerOptions(params ?? {}));
    // Goes back to `pageNotFound` if it is in the stack already.
    else navigation.popTo('pageNotFound');
  }, [navigation, params, contents]);
  return (
    <>
      <FocusAwareStatusBar barStyle="dark-content" />
      {contents && cloneElement(contents, { navigation })}
    </>
  );
}

const setScreenName = (route: { params?: { screenName?: string } }) => route.params?.screenName;

/** The title is empty, or the header would show the route's name. */
const options = { title: '', gestureEnabled: false };

export const basicModalScreens = {
  basicModal: { component: BasicModal, setScreenName, options: { ...options, headerShown: true } },
  basicModalWithMasthead: {
    component: BasicModal,
    setScreenName,
    options: { ...options, headerShown: true, headerStyle: MASTHEAD_STYLE },
  },
  basicModalNoHeader: { component: BasicModal, setScreenName, options: { ...options, headerShown: false } },
} satisfies ScreenMap;
