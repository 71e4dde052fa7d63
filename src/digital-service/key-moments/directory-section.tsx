import type { ReactNode } from 'react';
import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Skeleton, type SkeletonBlock } from '@/platform/ui/skeleton';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { LoadState } from '@/shared/loads/load-state';
import { TryAgainComponent, useIsFailureForced } from '@/shared/widgets/try-again-component';
import { digitalServicesActions, digitalServicesSelectors } from '../digital-services-slice';

interface DirectorySectionProps {
  /** The placeholder for the cards while the document loads. */
  skeleton: (windowWidth: number) => readonly SkeletonBlock[];
  retryStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Shows the cards when the directory document has loaded, or a retry button if that has failed. The document contains
 * two sections: a retry in one of them reloads both.
 */
export function DirectorySection({ skeleton, retryStyle, children }: DirectorySectionProps) {
  const { width } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const loadState = useAppSelector(digitalServicesSelectors.getContentLoadState);
  const ageGroup = useAppSelector(userProfileSelectors.getAgeGroup);
  const isFailureForced = useIsFailureForced();

  if (loadState === LoadState.LOADING) {
    return <Skeleton width={width} height={180} speed={2} blocks={skeleton(width)} />;
  }
  if (isFailureForced || loadState === LoadState.ERROR) {
    return (
      <TryAgainComponent
        onRefresh={() => dispatch(digitalServicesActions.fetchAndSetDigitalServicesContent(ageGroup))}
        containerStyle={retryStyle}
      />
    );
  }
  return children;
}
