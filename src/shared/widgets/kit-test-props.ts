export * from '@/base/test-props';
