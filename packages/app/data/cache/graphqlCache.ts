import { InMemoryCache } from '@apollo/client';

export const graphqlCache = new InMemoryCache({});
