/*
 * Contracts for the document section: listing the papers, fetching one, uploading, and saving the
 * section as a whole. The listing is nested, from a kind of document through BRSupportingDoc
 * entries to the BRDocument items. Three operations share the documents route and are told apart
 * by GET, POST and PUT; fetching a single document adds its id to the path.
 */
import {
  ApiRecord,
  IsArray,
  IsNotEmpty,
  IsOptional,
  IsPlainText,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';
import { basePath, ofApplication } from './application-routes';
import { SectionSave } from './section-save';

export class BRDocument extends ApiRecord<BRDocument> {
  @IsNotEmpty() name!: string;
  /** Id of the declaration that the document supports. */
  declarationId?: string;
  documentId?: string;
  fileName?: string;
  size?: number;
}

/**
 * Not exported: other modules reach it only through the lists of BRSupportingDocuments.
 */
class BRSupportingDoc extends ApiRecord<BRSupportingDoc> {
  declarationId?: string;
  name?: string;
  @Type(() => BRDocument) documents?: BRDocument[];
}

/** Documents by kind: first those that every application needs, then those for each kind of declaration. */
export class BRSupportingDocuments extends ApiRecord<BRSupportingDocuments> {
  @Type(() => BRSupportingDoc) MAIN_PASSPORT_BIODATA?: BRSupportingDoc[];
  @Type(() => BRSupportingDoc) SPOUSE_PASSPORT_BIODATA?: BRSupportingDoc[];
  @Type(() => BRSupportingDoc) MARRIAGE_CERT?: BRSupportingDoc[];
  /**
   * From here on the keys match those of MotherDeclarations, and declarationId can link an entry
   * to one declaration of that kind.
   */
  @Type(() => BRSupportingDoc) GIVEN_UP_FOR_ADOPTION?: BRSupportingDoc[];
  @Type(() => BRSupportingDoc) HAS_ADOPTED?: BRSupportingDoc[];
  @Type(() => BRSupportingDoc) ANOTHER_NON_QZ_CHILD?: BRSupportingDoc[];
  @Type(() => BRSupportingDoc) ELDER_CHILD_OBTAINED_CITIZENSHIP?: BRSupportingDoc[];
  @Type(() => BRSupportingDoc) DECEASED_CHILD?: BRSupportingDoc[];
}

export class GetDocumentsResponseDataApiDomain extends ApiRecord<GetDocumentsResponseDataApiDomain> {
  @ValidateNested() @Type(() => BRSupportingDocuments) documents?: BRSupportingDocuments;
}

export class GetDocumentsResponseApiDomain extends ServiceResponseBodyApiDomain<GetDocumentsResponseApiDomain> {
  @Type(() => GetDocumentsResponseDataApiDomain) data!: GetDocumentsResponseDataApiDomain;
}

export const GetDocuments = {
  method: 'GET',
  basePath,
  route: ofApplication('documents'),
  Domain: { GetDocumentsResponseDataApiDomain, GetDocumentsResponseApiDomain },
} as const;

export const GetDocument = {
  method: 'GET',
  basePath,
  // Encoding keeps the id within one path segment: 'a/b' becomes documents/a%2Fb. ofApplication
  // then returns a function, which is called at once with the application id.
  route: (applicationId: string, documentId: string) =>
    ofApplication(`documents/${encodeURIComponent(documentId)}`)(applicationId),
} as const;

export class SaveDocumentResponseDataApiDomain extends ApiRecord<SaveDocumentResponseDataApiDomain> {
  /**
   * Only the array itself is checked; the type unknown forces callers to narrow an element before
   * using it.
   */
  @IsArray() documents!: unknown[];
}

export class SaveDocumentResponseApiDomain extends ServiceResponseBodyApiDomain<SaveDocumentResponseApiDomain> {
  @ValidateNested() @Type(() => SaveDocumentResponseDataApiDomain) data!: SaveDocumentResponseDataApiDomain;
}

export const SaveDocument = {
  method: 'POST',
  basePath,
  route: ofApplication('documents'),
  Domain: { SaveDocumentResponseDataApiDomain, SaveDocumentResponseApiDomain },
} as const;

export class SaveSupportingDocumentsRequestApiDomain extends SectionSave<SaveSupportingDocumentsRequestApiDomain> {
  /**
   * The empty object fills the slot for string options, so that each lands in the second argument,
   * where it applies the check per element.
   */
  @IsOptional() @IsArray() @IsPlainText({}, { each: true }) documents?: string[];
}

/** Saves the whole section. */
export const SaveSupportingDocuments = {
  method: 'PUT',
  basePath,
  route: ofApplication('documents'),
  Domain: { SaveSupportingDocumentsRequestApiDomain },
} as const;
