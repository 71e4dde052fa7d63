import {
  ApiRecord,
  ArrayNotEmpty,
  type Class,
  extending,
  IsIn,
  IsNestedArray,
  IsOptional,
  IsString,
  MustBeBoolean,
  MustBeString,
  plainToInstance,
  ServiceRequestBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';

/** The form builder's kinds of field with one answer. */
export const singleAnswerFieldTypes: readonly string[] = [
  'email',
  'attachment',
  'section',
  'shorttext',
  'longtext',
  'mobile',
  'number',
  'decimal',
  'date',
  'dropdown',
  'radiobutton',
  'yes_no',
  'rating',
];
/** The form builder's kinds of field with a list of answers. */
export const multipleAnswerFieldTypes: readonly string[] = ['checkbox', 'table'];

/** One field of a submission. */
export class BaseFormField extends ApiRecord<BaseFormField> {
  @IsString() _id!: string;
  @IsString() question!: string;
  @MustBeString() fieldType!: string;
  @IsOptional() @MustBeBoolean() isHeader?: boolean;
  @IsOptional() @MustBeString() signature?: string;
}

export class SingleAnswerFormField extends extending(BaseFormField)<SingleAnswerFormField> {
  @IsIn(singleAnswerFieldTypes) override fieldType!: string;
  @MustBeString() answer!: string;
}

export class MultipleAnswerFormField extends extending(BaseFormField)<MultipleAnswerFormField> {
  @IsIn(multipleAnswerFieldTypes) override fieldType!: string;
  @IsNestedArray.ofStringsOrArrayOfStrings() answerArray!: (string | string[])[];
}

/** One class a field type, each of which sets its own type. */
const subTypesOf = (base: Class<BaseFormField>, fieldTypes: readonly string[]) =>
  fieldTypes.map((name) => ({
    name,
    value: class extends extending(base)<BaseFormField> {
      constructor(plain?: Partial<BaseFormField>) {
        super({ ...plain, fieldType: name });
      }
    },
  }));

/** How the class of a submitted field is chosen. */
export const FormFieldValidateOptions = {
  property: 'fieldType',
  subTypes: [
    ...subTypesOf(SingleAnswerFormField, singleAnswerFieldTypes),
    ...subTypesOf(MultipleAnswerFormField, multipleAnswerFieldTypes),
  ],
} as const;

function formFieldClass(field: Record<string, unknown>): Class<BaseFormField> {
  const { property, subTypes } = FormFieldValidateOptions;
  return subTypes.find(({ name }) => name === field[property])?.value ?? BaseFormField;
}

export class QuilloraRequestBodyApiDomain extends ServiceRequestBodyApiDomain<QuilloraRequestBodyApiDomain> {
  @ValidateNested() @Type(formFieldClass) @ArrayNotEmpty() responses!: BaseFormField[];
}

/** The form builder sends the submission as the JSON text of its answers. */
const transformQuilloraRequestBodyApiDtoToDomain = ({ formBody }: { formBody: string }): QuilloraRequestBodyApiDomain =>
  plainToInstance<QuilloraRequestBodyApiDomain>(QuilloraRequestBodyApiDomain, JSON.parse(formBody));

/** A payload contract: it has no route. */
export const Quillora = {
  method: 'POST',
  Domain: {
    QuilloraRequestBodyApiDomain,
    BaseFormField,
    SingleAnswerFormField,
    MultipleAnswerFormField,
    FormFieldValidateOptions,
  },
  Transformers: { transformQuilloraRequestBodyApiDtoToDomain },
} as const;
