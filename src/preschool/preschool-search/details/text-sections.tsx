/*
 * Builds the sections of a centre's page that pair a title with a single text. Each exported
 * component takes one field of the centre's details and an optional theme, turns the field into a
 * string and hands it to the same private component, which places it in the shared section frame.
 * Mother tongue and food can drop out, whereas transportation always gives an answer.
 */
import type { PreschoolDetailsDomain } from '@contracts/preschool/preschool-details';
import { Text, type Theme } from '@/design-system';
import { ResultDetailsLabels } from '../display/details-labels';
import { DetailsSection } from './details-section';
import { motherTongueText } from './details-texts';

// Sections that consist of a title and one text.

interface TextSectionProps {
  theme?: Theme;
  title: string;
  testID: string;
  titleTestID?: string;
  textTestID: string;
  children: string;
}

/**
 * Takes out the text and its test ID; the rest, theme included, goes to the frame as it is.
 */
const TextSection = ({ textTestID, children, ...section }: TextSectionProps) => (
  <DetailsSection {...section}>
    <Text.Body theme={section.theme} testID={textTestID}>
      {children}
    </Text.Body>
  </DetailsSection>
);

/**
 * Ties the props to fields of the contract, so renaming a field there stops this from compiling.
 */
type SectionProps<Field extends keyof PreschoolDetailsDomain> = Pick<PreschoolDetailsDomain, Field> & { theme?: Theme };

/** Renders nothing if the centre's languages are unknown. */
export function MotherTongueSection({ theme, motherTongue }: SectionProps<'motherTongue'>) {
  const text = motherTongueText(motherTongue);
  if (text === undefined) return null;
  return (
    <TextSection
      theme={theme}
      title={ResultDetailsLabels.motherTongue}
      testID="mother-tongue-section"
      textTestID="mother-tongue-message"
    >
      {text}
    </TextSection>
  );
}

/** Renders nothing if the centre's food is unknown. */
export function FoodServedSection({ theme, foodOffered }: SectionProps<'foodOffered'>) {
  // An empty string hides the section too, just like null or undefined.
  if (!foodOffered) return null;
  return (
    <TextSection theme={theme} title={ResultDetailsLabels.food} testID="food-served-section" textTestID="food-offered">
      {foodOffered}
    </TextSection>
  );
}

/**
 * Tests for truthiness only, so a missing value reads "Unavailable".
 */
export const TransportationSection = ({
  theme,
  transportation,
  testID = 'category',
}: SectionProps<'transportation'> & { testID?: string }) => (
  <TextSection
    theme={theme}
    title={ResultDetailsLabels.transportation}
    testID={testID}
    titleTestID="transportation-section-title"
    textTestID="transportation-availability"
  >
    {transportation ? 'Available' : 'Unavailable'}
  </TextSection>
);
