import './src/framework/start/entry';
