import type { QELLanguage } from '@contracts/core';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useAppSelector } from '@/base/hooks';
import type { Theme } from '@/design-system';
import { isSenior } from '@/profile/profile-helpers';
import type { UserProfile } from '@/profile/user-profile-slice';
import { ErrorBoundary } from '@/shared/widgets/error-boundary';
import { TryAgainComponent } from '@/shared/widgets/try-again-component';
import { HomepageComponentsMapping } from '../widgets/homepage-components-mapping';
import { HomePageContext } from './home-page-context';
import { followsUserChoices, sectionsFor, trackerConfigOf } from './section-rules';

interface Reader {
  languageCode: QELLanguage;
  userProfile: UserProfile;
  theme: Theme;
}

interface SectionProps extends Reader {
  name: HomepageComponents;
  isDisplayedAtTop: boolean;
}

/** Memoized, so that a section doesn't render again when others are added below it. */
const Section = memo(function Section({ name, ...given }: SectionProps) {
  const isForSenior = isSenior(given.userProfile);
  return HomepageComponentsMapping[name]?.({ ...given, isSenior: isForSenior, trackerConfig: trackerConfigOf(name) });
});

interface HomepageSequenceProps extends Reader {
  homepageOrder: readonly string[];
  /** The number of sections to render. Sections that are still far away are left out: see `useGrowingPage`. */
  drawnSections?: number;
}

export function HomepageSequence(props: HomepageSequenceProps) {
  const { homepageOrder, drawnSections, ...reader } = props;
  const { resetContent } = useContext(HomePageContext);
  const isDisplayedAtTop = homepageOrder[0] === HomepageComponents.ACTION_ITEMS;
  const shown = useAppSelector(() => sectionsFor(homepageOrder, reader.userProfile), shallowEqual);
  const sections = shown.slice(0, drawnSections);
  return (
    <View testID="sequence">
      {sections.map((name, index) => {
        // Only a repeated section has its index in the key: others keep their state when one above them disappears.
        const repetition = sections.indexOf(name) === index ? '' : index;
        return (
          <ErrorBoundary
            key={`${name}${repetition}-${followsUserChoices(name) ? resetContent : ''}`}
            name={`The section ${name}`}
            renderFailure={(drawAgain) => <TryAgainComponent onRefresh={drawAgain} containerStyle={styles.retry} />}
          >
            <Section {...reader} name={name} isDisplayedAtTop={isDisplayedAtTop} />
          </ErrorBoundary>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ retry: { margin: 20 } });
