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

/** Field types of the form builder that have a single answer. */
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
/** Field types of the form builder that have a list of answers. */
export const multipleAnswerFieldTypes: readonly string[] = ['checkbox', 'table'];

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

/** Creates one class for each field type. The class sets `fieldType` itself. */
const subTypesOf = (base: Class<BaseFormField>, fieldTypes: readonly string[]) =>
  fieldTypes.map((name) => ({
    name,
    value: class extends extending(base)<BaseFormField> {
      constructor(plain?: Partial<BaseFormField>) {
        super({ ...plain, fieldType: name });
      }
    },
  }));

/** Selects the class of a submitted field by its `fieldType`. */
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

/** The form builder sends the submitted form as a JSON string. */
const transformQuilloraRequestBodyApiDtoToDomain = ({ formBody }: { formBody: string }): QuilloraRequestBodyApiDomain =>
  plainToInstance<QuilloraRequestBodyApiDomain>(QuilloraRequestBodyApiDomain, JSON.parse(formBody));

/** Describes only the body of a submitted form. Other operations receive it, so there is no route. */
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
