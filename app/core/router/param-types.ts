import type { ParamTypeDefinition } from '@uirouter/core';
import { QueryUrlSerializer } from '../http/query-url-serializer';
import { RouterUrlUtil } from './router-url.util';

/** Nothing stays nothing: the router then leaves the parameter out. */
const toText = (value: object) => value && QueryUrlSerializer.serializeToQueryString(value);

/** A record in one query parameter: "/leases?{date:urlObject}". */
export const urlObject: ParamTypeDefinition = {
  is: (value) => typeof value === 'object',
  encode: toText,
  decode: (text) => QueryUrlSerializer.convertQueryStringToObject(text),
  equals: (one, other) => toText(one) === toText(other),
  pattern: /.*/,
};

/** An e-mail address, also one that a person or another program has put into the link without encoding it. */
export const email: ParamTypeDefinition = {
  is: (value) => typeof value === 'string',
  encode: (address) => address && encodeURIComponent(address),
  decode: (text) => RouterUrlUtil.parseEmailFromUrl(text),
  equals: (one, other) => one === other,
  // It is encoded here already.
  raw: true,
  pattern: /.*/,
};
