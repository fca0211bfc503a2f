export * from './constants';
export * from './goods';
export * from './messages';
export * from './orders';
export * from './pages';
export * from './propTypes';
export * from './sites';
export * from './uploadTools';
