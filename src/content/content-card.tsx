import type { ContentSummaryApiDomain } from '@contracts/content/content-summaries';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { typeToTag } from '@/base/analytics/content-tags';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Card } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { GovSchemesKeys } from '@/i18n/translation-keys';
import { CardPicture } from './card-picture';
import { logContentPress, openContentPage } from './open-content';

interface ContentCardProps {
  content: ContentSummaryApiDomain;
  index: number;
  /** Adds a button. Then only the button is clickable, not the whole card. */
  showButton?: boolean;
  testID: string;
}

function ContentCard({ content, index, showButton = false, testID }: ContentCardProps) {
  const theme = useAppSelector(getTheme);
  const learnMore = useTranslation(GovSchemesKeys.learnMore);
  const { id, title, summary } = content;
  const open = () => {
    logContentPress(content, index);
    if ('articleUrl' in content) openContentPage(content, content.articleUrl);
  };
  const asButton = {
    clickable: true,
    accessibilityRole: 'button',
    accessibilityLabel: [title, summary].filter(Boolean).join(', '),
    onPress: open,
  } as const;
  return (
    <Card.Base theme={theme} testID={testID} {...(!showButton && asButton)}>
      <CardPicture id={id} />
      <Card.Title theme={theme}>{title}</Card.Title>
      {!!summary && <Card.Description theme={theme}>{summary}</Card.Description>}
      {showButton && (
        <Card.Button
          theme={theme}
          title={learnMore}
          accessibilityLabel={`${learnMore}, ${title}`}
          testID={`learnMore${title}_${index}`}
          onPress={open}
        />
      )}
    </Card.Base>
  );
}

const WithTracker = withComponentTracker()(ContentCard);

/** The card of an article or scheme in a list. */
export const TrackedContentCard = (props: ContentCardProps) => (
  <WithTracker
    {...props}
    trackerConfig={{
      isTracking: true,
      analyticsParams: { itemId: props.content.id, contentType: typeToTag[props.content.type] },
    }}
  />
);
