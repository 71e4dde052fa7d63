import type { QELLanguage } from '@contracts/core';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { Fragment, useContext } from 'react';
import { View } from 'react-native';
import type { Theme } from '@/design-system';
import { isSenior } from '@/profile/profile-helpers';
import type { UserProfile } from '@/profile/user-profile-slice';
import { homeWidgets } from '../widgets/home-widgets';
import { HomePageContext } from './home-page-context';
import { followsUserChoices, sectionsFor, trackerConfigOf } from './section-rules';

interface HomepageSequenceProps {
  homepageOrder: readonly string[];
  /** Sections that the user is not near yet are left out: see `useGrowingPage`. */
  drawnSections?: number;
  languageCode: QELLanguage;
  userProfile: UserProfile;
  theme: Theme;
}

/** The sections of the home page, one below the other. */
export function HomepageSequence(props: HomepageSequenceProps) {
  const { homepageOrder, drawnSections, ...given } = props;
  const { resetContent } = useContext(HomePageContext);
  const isDisplayedAtTop = homepageOrder[0] === HomepageComponents.ACTION_ITEMS;
  return (
    <View testID="sequence">
      {sectionsFor(homepageOrder, given.userProfile)
        .slice(0, drawnSections)
        .map((key, index) => (
          <Fragment key={`${index}-${key}-${followsUserChoices(key) ? resetContent : ''}`}>
            {homeWidgets[key]?.({
              ...given,
              isSenior: isSenior(given.userProfile),
              isDisplayedAtTop,
              trackerConfig: trackerConfigOf(key),
            })}
          </Fragment>
        ))}
    </View>
  );
}
