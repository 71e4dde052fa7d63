import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Image, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type Theme, ThemeSelector } from '@/design-system';
import { DeviceInfoUtil } from '@/platform/device';
import { VectorAnimation, type VectorAnimationHandle } from '@/platform/vector-animation';
import { CustomizedCarousel, type CustomizedCarouselHandle } from './customized-carousel';
import { OnboardingCard, onboardingCards, SCENE_SHAPE } from './onboarding-card';

const GAP = 10;
/** Limits the animation's height, to leave space for the texts and the button on short phones. */
const LARGEST_SHARE_OF_HEIGHT = 0.44;

function useSceneSize() {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const width = window.width - GAP;
  const height = (window.height - top - bottom) * LARGEST_SHARE_OF_HEIGHT;
  return { width, height: Math.min(width / SCENE_SHAPE, height) };
}

/** Introduces the app with a carousel of animations. Whenever one has ended, the next one follows, in a loop. */
export function OnboardingCarousel({ theme }: { theme?: Theme }) {
  const size = useSceneSize();
  const [isStill] = useState(() => DeviceInfoUtil.isBlacklistAnimatedPhone);
  const [isLaidOut, setLaidOut] = useState(false);
  const isShown = useIsFocused();
  const carousel = useRef<CustomizedCarouselHandle>(null);
  const players = useRef<(VectorAnimationHandle | null)[]>([]);
  const active = useRef(0);

  const playActive = () => {
    players.current.forEach((player, index) => {
      if (index !== active.current) player?.reset();
    });
    players.current[active.current]?.play();
  };

  useEffect(() => {
    if (!isLaidOut || !isShown) return;
    players.current[active.current]?.play();
    return () => {
      for (const player of players.current) player?.reset();
    };
  }, [isLaidOut, isShown]);

  const { ColorGroup, Neutrals } = ThemeSelector.getThemeAttributes(theme).colors;
  const cards = onboardingCards.map((content, index) => (
    <OnboardingCard key={content.key} content={content} theme={theme}>
      {isStill ? (
        <Image source={content.picture} resizeMode="contain" style={size} />
      ) : (
        <VectorAnimation
          ref={(player) => {
            players.current[index] = player;
          }}
          source={content.animation}
          onFinish={(wasCancelled) => {
            if (!wasCancelled) carousel.current?.snapToNextCard(index, onboardingCards.length);
          }}
          style={size}
        />
      )}
    </OnboardingCard>
  ));

  return (
    <CustomizedCarousel
      ref={carousel}
      data={cards}
      enableSnap
      itemGapWidth={GAP}
      imageToScreenRatio={1}
      loop={false}
      loopClonesPerSide={0}
      // The default grey of the dots would be hard to see against the hills in the background.
      paginationDotSelectedColor={Neutrals.N1}
      paginationDotUnselectedColor={ColorGroup.Dark_2}
      onLayoutAction={() => setLaidOut(true)}
      onSlideAction={(index) => {
        active.current = index;
        if (isShown) playActive();
      }}
      testID="onboarding-carousel"
    />
  );
}
